using Game.Data;

namespace Game.Battle;

/// <summary>Waits for a wall or an edge ahead. It does not turn the actor.</summary>
public sealed class CollideWithWallDecision : ActorNode
{
    public WallProbe Probe { get; init; } = new();

    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(Probe.FindsObstacle(Actor));
}

/// <summary>Waits until the actor is at the shared destination.</summary>
public sealed class HasArrivedAtDestinationDecision : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(HasArrivedAt(Destination.Value));
}

/// <summary>Waits until the actor is strictly between two x positions.</summary>
public sealed class IsInValidZoneDecision(float leftSide, float rightSide) : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(Actor.Position.X > leftSide && Actor.Position.X < rightSide);
}

/// <summary>Waits until the actor is not charging.</summary>
public sealed class IsFreeDecision : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(!IsChasing.Value);
}

/// <summary>Succeeds during a charge, and otherwise waits for the cooldown between two charges.</summary>
public sealed class ChaseAvailableDecision(ValueConfigSearch chaseCoolDown) : ActorNode
{
    private Shared<float> ChaseTimer => field ??= Tree.Share<float>("chaseTimer");

    protected override NodeState OnUpdate(float delta)
    {
        bool isAvailable = IsChasing.Value || ChaseTimer.Value >= chaseCoolDown.For(Object);
        ChaseTimer.Value = isAvailable ? 0 : ChaseTimer.Value + delta;
        return SuccessOrRunning(isAvailable);
    }
}
