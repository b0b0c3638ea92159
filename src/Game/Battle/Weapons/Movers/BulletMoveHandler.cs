using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>The base of movers that run in each fixed step from <see cref="Move()"/> until <see cref="Stop"/>.</summary>
public abstract class BulletMoveHandler : Component, IMove
{
    private bool isMoving;

    /// <summary>Ignores slow motion.</summary>
    public bool UnscaledTime { get; init; }

    public Stat? Speed { get; set; }

    public bool IsActive
    {
        get => Object.IsActive;
        set { }
    }

    /// <summary>The direction of flight.</summary>
    protected Vector2 Way { get; set; }

    protected float TrackingRate { get; private set; }

    protected SceneObject? Target { get; private set; }

    /// <summary>The seconds that one step advances this mover.</summary>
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

/// <summary>Does not move its object.</summary>
public sealed class NullMoveHandler : BulletMoveHandler;
