namespace Game.Battle;

/// <summary>Flies to and fro, and turns back at walls.</summary>
public sealed class ActorFlyTurnAround : ActorRunAroundState
{
    public override void Enter()
    {
        base.Enter();
        Mover.Move(Mover.LastMove);
    }

    public override void Execute()
    {
        TurnAtObstacle();
        if (!Mover.IsMoving)
            Mover.Move(Steering.LastMoveOrRandom(Mover));
    }

    protected override bool DetectObstacle() => Steering.Touches(Character.GetFrontTransform().Position, Steering.ProbeRadius, WallMask);
}
