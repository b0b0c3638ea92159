namespace Game.Battle;

/// <summary>Flies straight at the current target.</summary>
public sealed class ActorFlyToTargetState : BaseState
{
    /// <summary>Nearer than this the actor is not steered any more.</summary>
    public float DistanceStop { get; init; } = 1;

    public override void Execute()
    {
        if (Character.FindClosestTarget() is { } target)
            Steering.Pursue(Character, target.GetPosition() - Character.Position, DistanceStop);
    }
}
