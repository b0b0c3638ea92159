using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves its object in each fixed step, once it was told to. How, the classes below say.</summary>
public abstract class BulletMoveHandler : Component, IMove
{
    private bool isMoving;

    /// <summary>Slow motion does not slow it.</summary>
    public bool UnscaledTime { get; init; }

    public Stat? Speed { get; set; }

    public bool IsActive
    {
        get => Object.IsActive;
        set { }
    }

    /// <summary>Where it flies.</summary>
    protected Vector2 Way { get; set; }

    protected float TrackingRate { get; private set; }

    protected SceneObject? Target { get; private set; }

    /// <summary>The seconds of one step of this mover.</summary>
    protected float StepTime => UnscaledTime ? Clock.Delta : GameTime.Delta;

    public virtual void Move() => isMoving = true;

    public void SetMove(Vector2 move) => Way = move;

    public virtual void Move(Stat speed, Vector2 direction)
    {
        Speed = speed;
        Way = direction;
        isMoving = true;
    }

    public virtual void TrackTarget(float levelTracking, SceneObject? target) => (TrackingRate, Target) = (levelTracking, target);

    public Vector2 GetDirection() => Way;

    public virtual void SetDirection(Vector2 direction) => Way = direction;

    public void SetPosition(Vector2 position) => Position = position;

    public void Stop() => isMoving = false;

    public virtual void OnUpdate()
    {
    }

    protected override void OnFixedUpdate(float step)
    {
        if (isMoving)
            OnUpdate();
    }

    protected override void OnDisabled()
    {
        Speed?.ClearModifiers();
        isMoving = false;
    }
}

/// <summary>Stays where it is.</summary>
public sealed class NullMoveHandler : BulletMoveHandler;
