namespace Game.Battle;

/// <summary>Marks a state in which the actor's behaviours do the attacking.</summary>
public sealed class AttackTargetAction : StateAction;

public sealed class StopMovementStateAction : StateAction
{
    public override void OnStart(StateMachineHandler handler) => handler.Actor.MoveHandler?.Stop();
}

public sealed class LookAtTargetAction : StateAction
{
    public override void OnStart(StateMachineHandler handler)
    {
        if (handler.Actor.FindClosestTarget() is { } target)
            handler.Actor.SetFacing(target.GetPosition().X - handler.Position.X);
    }
}
