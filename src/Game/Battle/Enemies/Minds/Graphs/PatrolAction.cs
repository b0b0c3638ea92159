using System.Numerics;

namespace Game.Battle;

/// <summary>Keeps the actor moving, and turns it back at walls and edges.</summary>
public sealed class PatrolAction : StateAction
{
    private double lastProbe = double.NegativeInfinity;

    public int WallMask { get; init; } = Steering.Obstacles;

    public override void Execute(StateMachineHandler handler)
    {
        if (handler.Actor is not Character { IsDead: false, MoveHandler: { Locked: false, MoveSpeed: not 0 } mover } actor)
            return;

        // In the air there is no ground ahead either, which would turn a jumping actor again and again.
        Vector2 front = actor.GetFrontTransform().Position;
        if (mover.IsMoving && Steering.IsProbeDue(ref lastProbe)
            && (Steering.Touches(front, Steering.ProbeRadius, WallMask) || (mover.IsGrounded && Steering.IsEdge(front, WallMask))))
            mover.Move(-mover.CurrentMove.Unit());

        if (mover.IsMoving)
            mover.GoOn();
        else
            mover.Move(Steering.RandomSide());
    }
}
