namespace Game.Battle;

/// <summary>
/// Plays the clips of an actor or of an object that a skill has placed. By default every operation does nothing, so callers
/// need not know the kind of handler.
/// </summary>
public interface IAnimationHandler
{
    /// <summary>Raised at each named event of the clip, such as the moment of a strike.</summary>
    event Action<string>? OnTriggerEvent { add { } remove { } }

    event Action<ClipEntry, string>? OnEventTracking { add { } remove { } }

    /// <summary>Raised when a clip has played to its end; for a loop, after every cycle.</summary>
    event Action<ClipEntry>? OnCompleteTracking { add { } remove { } }

    event Action<ClipEntry>? OnStartTracking { add { } remove { } }

    /// <summary>The drawn graphic.</summary>
    Graphic? VisualRenderer => GetAnimationComponent();

    Figure? GetAnimationComponent() => null;

    /// <summary>The object that holds the graphic.</summary>
    SceneObject? GetTransform() => null;

    /// <summary>Plays the clip at once. Every track but 0 is cleared when its clip has ended.</summary>
    ClipEntry? SetAnimation(int track, string animationName, bool isLoop = false) => null;

    ClipEntry? SetAnimation(string animationName, bool isLoop = false) => null;

    /// <summary>Queues the clip after those on the track.</summary>
    ClipEntry? AddAnimation(int track, string animationName, bool isLoop, float delay = 0) => null;

    void PlayAtTime(string animation, float time) { }

    float GetCurrentTrackTime() => 0;

    void Clear() { }

    /// <summary>Also resets the pose, so the next clip does not blend with it.</summary>
    void ClearTracks() { }

    void SetSkin(string skin) { }

    string GetSkin() => "";

    void SetTimeScale(float scale) { }

    void SetIdle() { }

    void SetRun() { }

    void SetJump(int jumpIndex) { }

    void SetJumpDown() { }

    /// <summary>Plays the landing of an actor that keeps running.</summary>
    void SetLand() { }

    /// <summary>Plays the landing of an actor that stands still.</summary>
    void SetLandIdle() { }

    void SetClimb() { }

    void SetDead() { }

    void SetGetHit() { }

    void SetShoot() { }

    void SetAttackIdle() { }

    void SetWin() { }
}

/// <summary>The handler of an object without a figure.</summary>
public sealed class NullAnimationHandler : IAnimationHandler;
