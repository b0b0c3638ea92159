using Game.Core;

namespace Game.Battle;

/// <summary>The target is straight above or below the actor. It fails at once without a target.</summary>
public sealed class HasSamePosXWithTarget : HasConditional
{
    private const float Tolerance = 0.5f;

    protected override NodeState OnUpdate(float delta) => Actor.FindClosestTarget() is { } target
        ? SuccessOrFallback(MathF.Abs(target.GetMidPos().X - Actor.GetMidPos().X) < Tolerance)
        : NodeState.Failure;
}

/// <summary>Whether there is a target within a range.</summary>
public sealed class CheckTargetInRangeDecision(float range) : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFailure(HasTargetWithin(range));
}

/// <summary>Puts the first scene object with a tag into the shared target, and always succeeds.</summary>
public sealed class FindTargetDecision(string targetTag = GameUtility.PLAYER_TAG) : InstantAction
{
    protected override void Act()
    {
        // Searched again when it is gone, since a trial can replace the hero.
        if (Target.Value is not { IsAlive: true })
            Target.Value = Scenes.Current.FindAllBelow<SceneObject>().Find(found => found.Tag == targetTag);
    }
}
