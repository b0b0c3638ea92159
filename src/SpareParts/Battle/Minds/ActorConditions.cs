using Game.Data;

namespace Game.Battle;

public sealed class HasActorActive : HasConditional
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFallback(Actor.IsActivated);
}

/// <summary>The actor's movement is not locked.</summary>
public sealed class HasMovement : HasConditional
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFallback(Actor.MoveHandler is { Locked: false });
}

/// <summary>Succeeds while the actor is free to act: it is activated, and does not carry both the stun status and the stun tag.</summary>
public sealed class HasStunStatus : HasConditional
{
    protected override NodeState OnUpdate(float delta) =>
        SuccessOrFallback(Actor.IsActivated && !(Actor.Tagger.HasTag(ETag.Stun) && Actor.StatusEngine.HasStatus<StunStatus>()));
}

/// <summary>Never succeeds: it waits or fails as its check type says.</summary>
public sealed class HasMaxSummon : HasConditional
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFallback(false);
}

/// <summary>Waits for the actor's death.</summary>
public sealed class CheckDeadDecision : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(Actor.IsDead);
}
