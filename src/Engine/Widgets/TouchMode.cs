namespace Engine;

/// <summary>What a widget does with touches of itself and of all that lies in it.</summary>
public enum TouchMode
{
    /// <summary>The topmost that listens takes them.</summary>
    Open,

    /// <summary>They go through to what lies behind.</summary>
    Transparent,

    /// <summary>They end here and reach nobody.</summary>
    Blocked,
}
