namespace Game.Battle;

/// <summary>No skill is executing.</summary>
public sealed class HasAnySkillFinishVer2 : HasConditional
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFallback(!Actor.SkillEngine.IsBusy);
}

/// <summary>Some skill was ready at the last fixed step. It fails at once otherwise.</summary>
public sealed class HasAvailableSkill : HasConditional
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFailure(Actor.SkillEngine.IsSkillAvailable);
}

/// <summary>Some skill can be cast now. It fails at once otherwise.</summary>
public sealed class HasSkillCast : HasConditional
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFailure(Actor.SkillEngine.CanCastSkill);
}

/// <summary>Whether skill 0 is executing, or with a result of false whether it is not.</summary>
public sealed class CheckSkillBusyDecision(bool result = true) : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrFailure(Actor.SkillEngine.GetSkill(0)?.IsExecuting == result);
}

/// <summary>Waits until skill 0 has finished and is cooling down.</summary>
public sealed class SkillFreeDecision : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(Actor.SkillEngine.GetSkill(0) is { IsExecuting: false, IsCoolingDown: true });
}

/// <summary>Waits until the skill of an id can be cast.</summary>
public sealed class SkillIndexReadyDecision(int skill) : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(Actor.SkillEngine.GetSkill(skill) is { CanCast: true });
}

/// <summary>Waits until some skill can be cast, or with a result of false until none can.</summary>
public sealed class SkillReadyDecision(bool result = true) : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(Actor.SkillEngine.CanCastSkill == result);
}
