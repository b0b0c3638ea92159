namespace Game.UI;

/// <summary>Handles presses of the back button (Esc).</summary>
public interface IBackButtonClickable
{
    /// <summary>Returns whether the press was handled. If not, the handler stays registered.</summary>
    bool BackClick();
}
