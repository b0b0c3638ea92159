namespace Game.UI;

/// <summary>A control that can be clicked by code, such as tutorials, key bindings and scripts.</summary>
public interface IButton
{
    /// <summary>Called once, before the button is first used.</summary>
    void OnInit();

    void Action();
}
