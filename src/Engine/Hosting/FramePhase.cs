namespace Engine;

/// <summary>The places in a frame where parts of the engine and services do their own work.</summary>
public enum FramePhase
{
    /// <summary>Once a frame, after input was read.</summary>
    Tick,

    /// <summary>In every fixed step, after the steps of components and of flows: bodies move and touch.</summary>
    Move,

    /// <summary>Once a frame, before flows go on, so that who awaits a tween goes on in the frame in which it ends.</summary>
    Tween,

    /// <summary>Once a frame, after destroyed objects have left: changed saves are captured, layout is done.</summary>
    End,
}
