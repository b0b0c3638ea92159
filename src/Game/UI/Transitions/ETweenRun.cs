namespace Game.UI;

/// <summary>What starts a transition.</summary>
public enum ETweenRun
{
    /// <summary>The transition's panel.</summary>
    Auto,

    /// <summary>Code of the screen.</summary>
    Manual,
}
