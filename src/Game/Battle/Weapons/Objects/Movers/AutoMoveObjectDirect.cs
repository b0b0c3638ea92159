using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves a skill object in a straight line, and can home in on a target for a limited time.</summary>
public class AutoMoveObjectDirect : Component, IMove
{
    private Ref<SceneObject> target;
    private Vector2 direction;
    private Vector2 seenAt;
    private double nextLook;
    private float trackingRate;
    private float trackingTime;
    private bool isTracking;
    private bool isMoving;

    /// <summary>Turns the object so that it points the way it moves.</summary>
    public bool ChangeRightDirection { get; init; }

    /// <summary>Seconds between two looks at the target.</summary>
    public float TrackingDelay { get; init; } = 0.25f;

    /// <summary>Seconds after which the object flies on straight.</summary>
    public float TrackingDuration { get; init; } = 2.5f;

    /// <summary>Slow motion does not slow the object.</summary>
    public bool UnscaleTime { get; init; }

    public Stat? Speed { get; set; }

    public bool IsActive { get; set; } = true;

    /// <summary>Sets out; along the object's right direction if no direction was given.</summary>
    public virtual void Move()
    {
        isMoving = true;
        if (direction == Vector2.Zero)
            direction = Forward;
    }

    public void Move(Stat speed)
    {
        Speed = speed;
        Move();
    }

    public void Move(Stat speed, Vector2 direction)
    {
        this.direction = direction;
        Move(speed);
    }

    /// <param name="levelTracking">The most that the direction turns in one step, as a share of half a turn.</param>
    public void TrackTarget(float levelTracking, SceneObject? target)
    {
        (trackingRate, trackingTime, isTracking, nextLook) = (levelTracking, 0, levelTracking > 0, 0);
        this.target = target?.Ref() ?? default;
    }

    public Vector2 GetDirection() => direction;

    /// <summary>Also turns the object that way, and flips it so that its picture is not upside down.</summary>
    public void SetDirection(Vector2 direction)
    {
        this.direction = direction;
        Point(direction, isFlipped: direction.X < 0);
    }

    public void Stop() => isMoving = false;

    public void SetMove(Vector2 move) { }

    public void SetPosition(Vector2 position) { }

    public void OnUpdate() { }

    protected override void OnFixedUpdate(float step)
    {
        if (isMoving && Speed != null)
            Step(Speed.Value, step);
    }

    protected override void OnDisabled()
    {
        Speed?.ClearModifiers();
        (direction, trackingRate, isMoving, isTracking) = (Vector2.Zero, 0, false, false);
    }

    protected virtual void Step(float speed, float step)
    {
        if (speed == 0 || !IsActive)
            return;

        float seconds = UnscaleTime ? step : GameTime.Delta;
        if (direction == Vector2.Zero)
            direction = Forward;
        if (isTracking && target.Value is { } followed)
            Home(followed, seconds);

        Position += direction.Unit() * (speed * seconds);
        if (ChangeRightDirection)
            Point(direction, isFlipped: Object.LocalScale.Y < 0);
    }

    private void Home(SceneObject followed, float seconds)
    {
        if (Clock.Now >= nextLook)
            (nextLook, seenAt) = (Clock.Now + TrackingDelay, followed.Position);

        direction = BulletMoveForwardHandler.Turn(direction, (seenAt - Position).Unit(), trackingRate * MathF.PI);
        trackingTime += seconds;
        isTracking = trackingTime <= TrackingDuration;
    }

    /// <summary>The flip is taken off while turning, because a flipped object counts its angle from the other side.</summary>
    private void Point(Vector2 direction, bool isFlipped)
    {
        Vector2 size = Object.LocalScale with { Y = MathF.Abs(Object.LocalScale.Y) };
        Object.LocalScale = size;
        Object.Forward = direction;
        if (isFlipped)
            Object.LocalScale = size with { Y = -size.Y };
    }
}
