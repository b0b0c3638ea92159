using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Moves a bullet in a straight line or towards a target. Fast targets escape, as their position is read at intervals.</summary>
public class BulletMoveForwardHandler : BulletMoveHandler
{
    private bool isTracking;
    private float trackingTime;
    private double nextLook;
    private Vector2 seenAt;
    private Vector2 heading;

    /// <summary>Seconds between two updates of the target's position.</summary>
    public float TrackingDelay { get; init; } = 0.75f;

    /// <summary>Seconds after which it stops homing.</summary>
    public float TrackingDuration { get; init; } = 2.5f;

    /// <summary>The current factor of its speed.</summary>
    protected virtual float Acceleration => 1;

    protected virtual bool CanTurn => true;

    public override void TrackTarget(float levelTracking, SceneObject? target)
    {
        base.TrackTarget(levelTracking, target);
        isTracking = levelTracking > 0;
        trackingTime = 0;
        nextLook = 0;
    }

    public override void OnUpdate()
    {
        if (isTracking && CanTurn && Target is { IsAlive: true } target)
            TurnTo(target);

        Position += Way.Unit() * (Speed?.Value ?? 0) * Acceleration * StepTime;

        // Turning takes as long as moving, and most bullets fly straight.
        if (Way != heading)
            Object.Forward = heading = Way;
    }

    private void TurnTo(SceneObject target)
    {
        if (Clock.Now >= nextLook)
            (nextLook, seenAt) = (Clock.Now + TrackingDelay, target.Position);

        Way = Turn(Way, (seenAt - Position).Unit(), TrackingRate * MathF.PI);
        trackingTime += GameTime.Delta;
        isTracking = trackingTime <= TrackingDuration;
    }

    /// <summary>Rotates the direction by at most this many radians.</summary>
    internal static Vector2 Turn(Vector2 direction, Vector2 wanted, float most)
    {
        if (wanted == Vector2.Zero)
            return direction;

        float between = MathF.Atan2(direction.X * wanted.Y - direction.Y * wanted.X, Vector2.Dot(direction, wanted));
        (float sin, float cos) = MathF.SinCos(Math.Clamp(between, -most, most));
        return new Vector2(direction.X * cos - direction.Y * sin, direction.X * sin + direction.Y * cos);
    }
}
