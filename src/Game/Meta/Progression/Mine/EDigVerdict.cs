namespace Game.Meta;

/// <summary>Whether a tool can be used on a cell, and if not, why.</summary>
public enum EDigVerdict
{
    Allowed,

    /// <summary>The cell is outside the shaft, or holds a block where the tool needs a gap or the reverse.</summary>
    WrongTarget,

    /// <summary>The block has no gap beside it.</summary>
    OutOfReach,
}
