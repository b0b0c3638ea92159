namespace Game.UI;

/// <summary>How a feature stands with the player, and so how its button looks.</summary>
public enum FeatureState
{
    /// <summary>Switched off from afar: no button.</summary>
    Off,

    /// <summary>Unlocked, but not on offer right now: no button.</summary>
    Inactive,

    /// <summary>Open to everybody from the start.</summary>
    Free,

    /// <summary>The player has not come so far: grey, or no button.</summary>
    Locked,

    /// <summary>The player has reached it, and its announcement is pending: grey, or an empty place.</summary>
    Reachable,

    Unlocked,
}
