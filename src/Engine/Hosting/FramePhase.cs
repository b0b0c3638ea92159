namespace Engine;

/// <summary>The phases of a frame in which engine parts and services can run.</summary>
public enum FramePhase
{
    /// <summary>Once a frame, after reading the input.</summary>
    Tick,

    /// <summary>In every fixed step, after components and flows. Bodies move and collide here.</summary>
    Move,

    /// <summary>
    /// Once a frame, before flows resume, so that a flow that awaits a tween resumes in the frame in which the tween ends.
    /// </summary>
    Tween,

    /// <summary>Once a frame, after destroyed objects were removed. Layout is done and changed saves are captured here.</summary>
    End,
}
