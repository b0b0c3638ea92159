namespace Game.UI;

/// <summary>The state of a feature, which decides how its button looks.</summary>
public enum FeatureState
{
    /// <summary>Switched off remotely: no button.</summary>
    Off,

    /// <summary>Unlocked, but not on offer right now: no button.</summary>
    Inactive,

    /// <summary>Has no unlock condition.</summary>
    Free,

    /// <summary>The unlock condition is not met: grey, or no button.</summary>
    Locked,

    /// <summary>The unlock condition is met, but the announcement is pending: grey, or an empty place.</summary>
    Reachable,

    Unlocked,
}
