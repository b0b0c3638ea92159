namespace Game.Battle;

/// <summary>Something that a state of a graph does on entry, in every frame and on exit. Each entry works on a fresh copy.</summary>
public abstract class StateAction
{
    public StateAction Init(StateMachineHandler handler) => (StateAction)MemberwiseClone();

    public virtual void OnStart(StateMachineHandler handler)
    {
    }

    public virtual void Execute(StateMachineHandler handler)
    {
    }

    public virtual void OnEnd(StateMachineHandler handler)
    {
    }
}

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
