namespace Game.Battle;

/// <summary>Moves towards the current target, and succeeds once there is none.</summary>
public sealed class FollowTargetAction : ActorNode
{
    protected override NodeState OnUpdate(float delta)
    {
        if (Actor.FindClosestTarget() is not { } target)
            return NodeState.Success;

        MoveTowards(target.GetMidPos());
        return NodeState.Running;
    }
}
