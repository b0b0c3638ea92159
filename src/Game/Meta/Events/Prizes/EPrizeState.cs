namespace Game.Meta;

/// <summary>How far the player is with a reward that is claimed by hand.</summary>
public enum EPrizeState
{
    Ahead,
    Ready,
    Claimed,
}
