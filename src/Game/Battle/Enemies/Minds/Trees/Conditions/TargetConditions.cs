using Game.Core;

namespace Game.Battle;

/// <summary>Waits for a target within a radius; a radius of 0 takes any target.</summary>
public sealed class TargetInSightDecision(float radiusScan = 0) : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(HasTargetWithin(radiusScan > 0 ? radiusScan : float.PositiveInfinity));
}

/// <summary>Whether the target is at most so much higher or lower than the actor, so that walking can reach it.</summary>
public sealed class TargetOnSameLevelDecision(float tolerance) : ActorNode
{
    protected override NodeState OnUpdate(float delta) =>
        SuccessOrFailure(Actor.FindClosestTarget() is { } target && MathF.Abs(target.GetPosition().Y - Actor.Position.Y) <= tolerance);
}

/// <summary>Whether the actor has its back to the target.</summary>
public sealed class TargetBehindDecision : ActorNode
{
    protected override NodeState OnUpdate(float delta) =>
        SuccessOrFailure(Actor.FindClosestTarget() is { } target && (target.GetPosition().X - Actor.Position.X) * Actor.GetFacingDirection() < 0);
}
