using System.Numerics;

namespace Game.Battle;

/// <summary>The actor's sensor has a target.</summary>
public sealed class CollideWithTarget : Decision
{
    public override bool Decide(StateMachineHandler handler) => handler.Actor.FindClosestTarget() != null;
}

/// <summary>The actor's sensor has a target within a range.</summary>
public sealed class TargetInSight(float range) : Decision
{
    public override bool Decide(StateMachineHandler handler) =>
        handler.Actor.FindClosestTarget() is { } target && Vector2.Distance(handler.Position, target.GetPosition()) < range;
}
