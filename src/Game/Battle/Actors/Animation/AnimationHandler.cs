using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>
/// The battle's only access to an actor's figure. Track 0 plays the movement of the body, 1 attacks, 2 the reaction to hits,
/// 5 blinking; skills choose freely.
/// </summary>
public abstract class AnimationHandler : Component, IAnimationHandler, IManualAnimation
{
    protected const int BODY = 0;
    protected const int ATTACK = 1;
    protected const int HIT = 2;
    protected const int BLINK = 5;

    private Figure? observed;

    /// <summary>Raised at each named event of the clip, such as the moment of a strike.</summary>
    public event Action<string>? OnTriggerEvent;

    public event Action<ClipEntry, string>? OnEventTracking;

    /// <summary>Raised when a clip has played to its end; for a loop, after every cycle.</summary>
    public event Action<ClipEntry>? OnCompleteTracking;

    public event Action<ClipEntry>? OnStartTracking;

    public Character? Character { get; private set; }

    public Figure? Anim { get; protected set; }

    /// <summary>The death clip that is playing; null if the figure has none.</summary>
    public ClipEntry? Death { get; protected set; }

    public Figure? GetAnimationComponent() => Anim;

    public virtual void SetUp(Character character)
    {
        Character = character;
        Connect();
    }

    /// <summary>Plays the clip at once. Every track but 0 is cleared when its clip has ended.</summary>
    public ClipEntry? SetAnimation(int track, string animationName, bool isLoop = false)
    {
        ClipEntry? entry = Anim?.Play(track, animationName, isLoop);
        if (track != BODY)
            Anim?.QueueNothing(track);
        return entry;
    }

    public ClipEntry? SetAnimation(string animationName, bool isLoop = false) => SetAnimation(BODY, animationName, isLoop);

    public ClipEntry? AddAnimation(int track, string animationName, bool isLoop, float delay = 0) =>
        Anim?.Queue(track, animationName, isLoop, delay);

    public void AddEmptyAnimation(int track) => Anim?.QueueNothing(track);

    public void Clear() => Anim?.ClearAll();

    /// <summary>Also resets the pose, so the next clip does not blend with it.</summary>
    public void ClearTracks() => Anim?.Reset();

    public void ClearTrack(int track) => Anim?.Clear(track);

    public void PlayAtTime(string animation, float time)
    {
        if (Anim?.Play(BODY, animation, loops: true) is { } entry)
            entry.Time = time;
    }

    public float GetCurrentTrackTime() => Anim?.Current(BODY)?.Time ?? 0;

    public void SetSkin(string skin) => Anim?.Wear(skin);

    public string GetSkin() => Anim?.Skin ?? "";

    public void SetTimeScale(float scale) => Anim?.TimeScale = scale;

    /// <summary>Turns the arms and the gun in this direction; zero leaves them to the clips.</summary>
    public void Aim(Vector2 direction)
    {
        if (Anim is not { } figure)
            return;

        // The figure's own lean must not change the aim.
        float upwards = MathF.Atan2(direction.Y, MathF.Abs(direction.X)) * (180 / MathF.PI);
        figure.AimAngle = direction == Vector2.Zero ? null : upwards - figure.Object.LocalRotation;
    }

    /// <summary>The object that holds the figure.</summary>
    public SceneObject GetTransform() => Anim?.Object ?? (Object.Children is [var first, ..] ? first : Object);

    public virtual void SetIdle()
    {
    }

    public virtual void SetRun()
    {
    }

    public virtual void SetJump(int jumpIndex)
    {
    }

    public virtual void SetJumpDown()
    {
    }

    /// <summary>Plays the landing of an actor that keeps running.</summary>
    public virtual void SetLand()
    {
    }

    /// <summary>Plays the landing of an actor that stands still.</summary>
    public virtual void SetLandIdle()
    {
    }

    public virtual void SetClimb()
    {
    }

    public virtual void SetDead()
    {
    }

    public virtual void SetGetHit()
    {
    }

    public virtual void SetShoot()
    {
    }

    public virtual void SetAttackIdle()
    {
    }

    public virtual void SetWin()
    {
    }

    void IManualAnimation.OnUpdate(float seconds)
    {
        if (Anim is { IsManual: true } figure)
            figure.Advance(seconds);
    }

    protected override void OnEnabled() => Connect();

    protected override void OnDisabled()
    {
        StopListening();
        AnimationUpdateSlicer.Instance?.DeregisterSlicedUpdate(this);
    }

    private void Connect()
    {
        Listen();
        if (Anim is { IsManual: true })
            AnimationUpdateSlicer.Instance?.RegisterSlicedUpdate(this);
    }

    /// <summary>Subscribes once for each figure, however often the actor is set up.</summary>
    private void Listen()
    {
        if (observed == Anim)
            return;

        StopListening();
        observed = Anim;
        observed?.EventRaised += RaiseEvent;
        observed?.ClipCompleted += RaiseCompleted;
        observed?.ClipStarted += RaiseStarted;
    }

    private void StopListening()
    {
        observed?.EventRaised -= RaiseEvent;
        observed?.ClipCompleted -= RaiseCompleted;
        observed?.ClipStarted -= RaiseStarted;
        observed = null;
    }

    private void RaiseEvent(ClipEntry entry, string name)
    {
        Listeners.Call(OnTriggerEvent, name);
        Listeners.Call(OnEventTracking, entry, name);
    }

    private void RaiseCompleted(ClipEntry entry) => Listeners.Call(OnCompleteTracking, entry);

    private void RaiseStarted(ClipEntry entry) => Listeners.Call(OnStartTracking, entry);
}
