namespace Game.Battle;

/// <summary>Follows a decision that has turned the actor: it walks on in the new direction.</summary>
public sealed class ActorTurnAroundState : BaseState
{
    public override void Enter()
    {
        base.Enter();
        Mover.Move(Steering.LastMoveOrRight(Mover));
    }
}
