namespace Engine;

/// <summary>What a tween does when it begins again.</summary>
public enum LoopKind
{
    /// <summary>Jumps back to the start.</summary>
    Restart,

    /// <summary>Goes back the way it came.</summary>
    Yoyo,

    /// <summary>Goes on from where it has got.</summary>
    Incremental,
}
