namespace Game.UI;

/// <summary>Something on a screen that moves in when the screen is shown and out before it goes.</summary>
public interface ITransitionElement
{
    /// <summary>Puts it into the state from which it is shown.</summary>
    void Init();

    /// <summary>Completes when it is there.</summary>
    Task Show();

    /// <summary>What its screen calls: shows it, unless code does that.</summary>
    Task AutoShow();

    Task Hide();

    Task AutoHide();

    bool IsCompleted { get; }
}
