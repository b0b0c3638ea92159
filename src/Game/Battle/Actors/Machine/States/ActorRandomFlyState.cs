using System.Numerics;
using Game.Core;

namespace Game.Battle;

/// <summary>Flies to random free points of a zone around the world's origin, and drifts for a while at each.</summary>
public class ActorRandomFlyState : BaseState
{
    protected const int Tries = 100;

    private const float HighestPoint = 14;
    private const float ArrivalDistance = 0.3f;
    private const float DriftRatio = 0.3f;

    private Vector2 targetPos;
    private Vector2 direction;
    private double reachedAt;

    public Vector2 LegitZoneSize { get; set; } = new(30, 20);

    public int LayerMaskObstacles { get; init; } = Layers.Ground;

    public float DelayWhenReached { get; init; } = 1;

    public bool IsReachedPos { get; private set; }

    public override void Enter()
    {
        base.Enter();
        PickPoint();
    }

    public override void Execute()
    {
        if (Character.IsDead)
            return;

        if (IsReachedPos)
        {
            if (Clock.Now - reachedAt >= DelayWhenReached)
                PickPoint();
            else
                Mover.Move(direction, DriftRatio);
            return;
        }

        // A point behind a wall is never reached, so running into one counts as arriving.
        direction = targetPos - Character.GetMidPos();
        if (direction.Length() <= ArrivalDistance || IsBlocked())
            (IsReachedPos, reachedAt) = (true, Clock.Now);
        else
            Mover.Move(direction);
    }

    public override void Exit() => Mover.Stop();

    protected virtual Vector2 ScanNewPosition() =>
        Steering.FindFreePoint(Vector2.Zero, LegitZoneSize, LayerMaskObstacles, Tries, static point => point.Y <= HighestPoint);

    private void PickPoint() => (IsReachedPos, targetPos) = (false, ScanNewPosition());

    private bool IsBlocked()
    {
        Body body = Mover.Body;
        Vector2 heading = direction.Unit();
        return (heading.X < -0.7f && body.IsBlockedLeft) || (heading.X > 0.7f && body.IsBlockedRight)
            || (heading.Y < -0.7f && body.IsGrounded) || (heading.Y > 0.7f && body.Ceiling != null);
    }
}
