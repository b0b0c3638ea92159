namespace Game.UI;

/// <summary>The appearance of a row in a list.</summary>
public enum RowState
{
    Plain,

    /// <summary>Selected, or the player's own.</summary>
    On,

    /// <summary>Completed or locked.</summary>
    Off,
}
