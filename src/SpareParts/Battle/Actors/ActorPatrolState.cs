namespace Game.Battle;

/// <summary>Keeps walking the way it last went. Turning at walls is left to a brain or a tree.</summary>
public sealed class ActorPatrolState : BaseState
{
    public override void Enter()
    {
        base.Enter();
        Mover.Move(Steering.LastMoveOrRight(Mover));
    }

    public override void Execute()
    {
        if (!Mover.IsMoving)
            Mover.Move(Steering.LastMoveOrRandom(Mover));
    }
}
