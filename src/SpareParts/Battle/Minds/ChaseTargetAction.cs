namespace Game.Battle;

/// <summary>Waits for a target, then sets the shared destination to the target's x at the actor's own height.</summary>
public sealed class ChaseTargetAction : ActorNode
{
    protected override NodeState OnUpdate(float delta)
    {
        if (Actor.FindClosestTarget() is not { } target)
            return NodeState.Running;

        Destination.Value = Actor.Position with { X = target.GetPosition().X };
        return NodeState.Success;
    }
}
