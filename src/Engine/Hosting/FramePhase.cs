namespace Engine;

/// <summary>The phases of a frame in which engine parts and services can run.</summary>
public enum FramePhase
{
    /// <summary>Once a frame, after input was read.</summary>
    Tick,

    /// <summary>In every fixed step, after the steps of components and of flows: bodies move and touch.</summary>
    Move,

    /// <summary>
    /// Once a frame, before flows resume, so that a flow that awaits a tween resumes in the frame in which the tween ends.
    /// </summary>
    Tween,

    /// <summary>Once a frame, after destroyed objects have left: changed saves are captured, layout is done.</summary>
    End,
}
