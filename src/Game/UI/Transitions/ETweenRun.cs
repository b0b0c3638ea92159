namespace Game.UI;

/// <summary>What starts a transition.</summary>
public enum ETweenRun
{
    /// <summary>The panel on which it lies.</summary>
    Auto,

    /// <summary>Only the code that owns it.</summary>
    Manual,
}
