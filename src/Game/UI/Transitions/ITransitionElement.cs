namespace Game.UI;

/// <summary>A part of a screen that is animated when the screen opens and closes.</summary>
public interface ITransitionElement
{
    /// <summary>Sets the state before <see cref="Show"/>.</summary>
    void Init();

    /// <summary>Completes when the element is fully visible.</summary>
    Task Show();

    /// <summary>Called by the screen. Shows the element unless its code does that.</summary>
    Task AutoShow();

    Task Hide();

    Task AutoHide();

    bool IsCompleted { get; }
}
