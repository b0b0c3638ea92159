namespace Engine;

/// <summary>Something that a button gets besides its own look and action: a sound, a squeeze. It hangs on the button.</summary>
public interface IButtonListener
{
    /// <summary>The button works and was clicked; its own action comes next.</summary>
    void OnClick() { }

    void OnHold() { }

    void OnRelease() { }

    /// <summary>Keys have come to the button, or left it.</summary>
    void OnFocus(bool isFocused) { }
}
