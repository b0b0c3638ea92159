namespace Game.Meta;

/// <summary>How the reward of a goal is claimed.</summary>
public enum EMissionClaim
{
    None = 0,

    /// <summary>After a rewarded ad.</summary>
    Ads = 1,
}
