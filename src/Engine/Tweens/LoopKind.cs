namespace Engine;

/// <summary>How a tween repeats.</summary>
public enum LoopKind
{
    /// <summary>Starts again from the beginning.</summary>
    Restart,

    /// <summary>Alternates between forwards and backwards.</summary>
    Yoyo,

    /// <summary>Continues from the last end value.</summary>
    Incremental,
}
