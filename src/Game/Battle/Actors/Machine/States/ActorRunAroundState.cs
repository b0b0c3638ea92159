using System.Numerics;

namespace Game.Battle;

/// <summary>Walks to and fro, and turns back at walls and edges.</summary>
public class ActorRunAroundState : BaseState
{
    private const float WallDistanceOnEntry = 1.5f;

    private double lastProbe = double.NegativeInfinity;

    public int WallMask { get; init; } = Steering.Obstacles;

    public bool DetectEdge { get; init; } = true;

    public override void Enter()
    {
        base.Enter();
        Vector2 direction = Steering.LastMoveOrRandom(Mover);
        if (Physics.Ray(Character.GetMidPos(), direction.Unit() * WallDistanceOnEntry, WallMask) != null)
            direction.X = -direction.X;
        Mover.LastMove = direction;

        // The first probe starts at the front point, which has to lie on the side that the actor is about to walk to.
        Character.SetFacing(direction.X);
    }

    public override void Execute()
    {
        if (!Mover.IsGrounded || Mover.Locked || Mover.MoveSpeed == 0)
            return;

        TurnAtObstacle();
        Mover.Move(Mover.LastMove);
        Character.AnimationHandler?.SetRun();
    }

    protected void TurnAtObstacle()
    {
        if (Steering.IsProbeDue(ref lastProbe) && DetectObstacle())
            Mover.Move(-Character.GetLookDirection());
    }

    protected virtual bool DetectObstacle()
    {
        Vector2 front = Character.GetFrontTransform().Position;
        return Steering.Touches(front, Character.Object.LocalScale.X / 2, WallMask) || (DetectEdge && Steering.IsEdge(front, WallMask));
    }
}
