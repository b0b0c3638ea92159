namespace Game.Battle;

/// <summary>
/// Plays the clips of an actor or of something that a skill has placed. What a handler has no use for does nothing, so that
/// nobody asks what he talks to.
/// </summary>
public interface IAnimationHandler
{
    /// <summary>A moment that the clip has named, such as that of a blow.</summary>
    event Action<string>? OnTriggerEvent { add { } remove { } }

    event Action<ClipEntry, string>? OnEventTracking { add { } remove { } }

    /// <summary>A clip has played to its end; loops do so in every cycle.</summary>
    event Action<ClipEntry>? OnCompleteTracking { add { } remove { } }

    event Action<ClipEntry>? OnStartTracking { add { } remove { } }

    /// <summary>What is drawn of it.</summary>
    Graphic? VisualRenderer => GetAnimationComponent();

    Figure? GetAnimationComponent() => null;

    /// <summary>What carries the picture.</summary>
    SceneObject? GetTransform() => null;

    /// <summary>Plays at once. Above the body, the track is free again when the clip has ended.</summary>
    ClipEntry? SetAnimation(int track, string animationName, bool isLoop = false) => null;

    ClipEntry? SetAnimation(string animationName, bool isLoop = false) => null;

    /// <summary>Plays it after what is there.</summary>
    ClipEntry? AddAnimation(int track, string animationName, bool isLoop, float delay = 0) => null;

    void PlayAtTime(string animation, float time) { }

    float GetCurrentTrackTime() => 0;

    void Clear() { }

    /// <summary>Also forgets the pose, so that nothing fades over.</summary>
    void ClearTracks() { }

    void SetSkin(string skin) { }

    string GetSkin() => "";

    void SetTimeScale(float scale) { }

    void SetIdle() { }

    void SetRun() { }

    void SetJump(int jumpIndex) { }

    void SetJumpDown() { }

    /// <summary>Landed and runs on.</summary>
    void SetLand() { }

    /// <summary>Landed and stands.</summary>
    void SetLandIdle() { }

    void SetClimb() { }

    void SetDead() { }

    void SetGetHit() { }

    void SetShoot() { }

    void SetAttackIdle() { }

    void SetWin() { }
}

/// <summary>For what has no figure.</summary>
public sealed class NullAnimationHandler : IAnimationHandler;

/// <summary>For actors without a figure: doors, crates, blocks.</summary>
public sealed class EmptyAnimationHandler : AnimationHandler;

/// <summary>For what only plays clips by name, such as the objects of skills.</summary>
public sealed class SimpleAnimationHandler : Component, IAnimationHandler
{
    private Figure? Figure => field ??= Object.FindBelow<Figure>(withInactive: true) ?? Object.FindAbove<Figure>();

    public Figure? GetAnimationComponent() => Figure;

    public SceneObject GetTransform() => Object;

    public ClipEntry? SetAnimation(int track, string animationName, bool isLoop = false) => Figure?.Play(track, animationName, isLoop);

    public ClipEntry? SetAnimation(string animationName, bool isLoop = false) => SetAnimation(0, animationName, isLoop);

    public ClipEntry? AddAnimation(int track, string animationName, bool isLoop, float delay = 0) =>
        Figure?.Queue(track, animationName, isLoop, delay);

    public void Clear() => Figure?.Reset();

    public void ClearTracks() => Figure?.ClearAll();
}
