using System.Numerics;

namespace Game.Battle;

/// <summary>Moves to the shared destination. After a while it also succeeds if the actor hardly moves between two updates.</summary>
public sealed class MoveToDestinationAction : ActorNode
{
    private const float StuckDistance = 0.5f;

    private Vector2 lastPosition;
    private float timer;

    public float TimeCheckPosition { get; init; } = 2;

    protected override void OnStarted() => (timer, lastPosition) = (0, Vector2.Zero);

    protected override NodeState OnUpdate(float delta)
    {
        MoveTowards(Destination.Value);
        if (timer < TimeCheckPosition)
            timer += delta;
        else if (Vector2.Distance(Actor.Position, lastPosition) < StuckDistance)
            return NodeState.Success;
        else
            lastPosition = Actor.Position;

        return SuccessOrRunning(HasArrivedAt(Destination.Value));
    }
}
