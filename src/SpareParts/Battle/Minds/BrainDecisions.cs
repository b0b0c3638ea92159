namespace Game.Battle;

public sealed class AIDead : BrainDecision
{
    public override bool Decide(ActorBase actor) => actor.IsDead;
}

/// <summary>For actors whose sensor reaches as far as their attack.</summary>
public sealed class AIHasAttack : AIHasFoundTarget;

/// <summary>For actors whose sensor reaches no further than their body.</summary>
public sealed class AITouchTarget : AIHasFoundTarget;

/// <summary>Some skill can be cast, even if another one is executing.</summary>
public sealed class AIHasSkillActiveAvailable : BrainDecision
{
    public override bool Decide(ActorBase actor) => actor.SkillEngine.IsSkillAvailable;
}

public sealed class AIHasSkillAvailable : BrainDecision
{
    public override bool Decide(ActorBase actor) => actor.SkillEngine is { IsSkillAvailable: true, IsBusy: false };
}

public sealed class AINoSkillAvailable : BrainDecision
{
    public override bool Decide(ActorBase actor) => actor.SkillEngine is { IsSkillAvailable: false, IsBusy: false };
}

public sealed class AIFinishSkill : BrainDecision
{
    public override bool Decide(ActorBase actor) => !actor.SkillEngine.IsBusy;
}

/// <summary>Casts a random available skill, and answers whether there was one.</summary>
public sealed class AIEnterCastSkill : BrainDecision
{
    public override bool Decide(ActorBase actor) => actor.SkillEngine.CastSkillRandom();
}

/// <summary>Enough time has passed since the actor's last attack.</summary>
public sealed class AITimeSkillAvailable : BrainDecision
{
    public float Timer { get; init; } = 5;

    public override bool Decide(ActorBase actor) => Clock.Now - actor.AttackHandler?.LastSuccessAttack >= Timer;
}

/// <summary>Turns the actor back at a wall or an edge, and answers whether it did.</summary>
public sealed class AICollideWithWallOrEdge : BrainDecision
{
    public WallProbe Probe { get; init; } = new();

    public override bool Decide(ActorBase actor)
    {
        if (!Probe.FindsObstacle(actor))
            return false;

        actor.MoveHandler?.Move(-actor.MoveHandler.CurrentMove.Unit());
        return true;
    }
}
