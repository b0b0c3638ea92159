namespace Play;

/// <summary>What a stranger plays with.</summary>
public enum EDevice
{
    Keys,

    /// <summary>The left button drags the pad, the right one jumps.</summary>
    Mouse,

    /// <summary>One finger on the pad, one on the jump button.</summary>
    Touch,
}
