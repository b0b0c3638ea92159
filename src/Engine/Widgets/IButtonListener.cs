namespace Engine;

/// <summary>A component that reacts to a button, such as a click sound or a press animation.</summary>
public interface IButtonListener
{
    /// <summary>Called when the enabled button is clicked, before its own action.</summary>
    void OnClick() { }

    void OnHold() { }

    void OnRelease() { }

    /// <summary>Called when the button gains or loses the keyboard focus.</summary>
    void OnFocus(bool isFocused) { }
}
