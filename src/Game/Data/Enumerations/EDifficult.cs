namespace Game.Data;

/// <summary>How hard a room is meant to be.</summary>
public enum EDifficult
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}
