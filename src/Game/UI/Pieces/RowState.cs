namespace Game.UI;

/// <summary>How a row of a list stands among the others.</summary>
public enum RowState
{
    Plain,

    /// <summary>Chosen, or the player's own.</summary>
    On,

    /// <summary>Done or locked.</summary>
    Off,
}
