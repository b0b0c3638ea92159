using System.Numerics;

namespace Game.Battle;

/// <summary>Runs at the current target, over edges too.</summary>
public sealed class ActorRunToTargetState : BaseState
{
    /// <summary>Nearer than this horizontally the actor is not steered any more.</summary>
    public float DistanceStop { get; init; } = 1;

    public override void Execute()
    {
        if (Character.FindClosestTarget() is { } target)
            Steering.Pursue(Character, new Vector2(target.GetPosition().X - Character.Position.X, 0), DistanceStop);
    }
}
