namespace Game.Meta;

/// <summary>In the order in which goals are listed.</summary>
public enum EGoalState
{
    Claimable,
    InProgress,
    Done,
}
