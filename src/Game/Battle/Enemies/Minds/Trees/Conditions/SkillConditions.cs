namespace Game.Battle;

/// <summary>The skill of an id can be cast. It fails at once if there is no such skill.</summary>
public sealed class HasSkill(int index) : HasConditional
{
    protected override NodeState OnUpdate(float delta) =>
        Actor.SkillEngine.GetSkill(index) is { } skill ? SuccessOrFallback(skill.CanCast) : NodeState.Failure;
}

/// <summary>The skill of an id is not executing. It fails at once if there is no such skill.</summary>
public sealed class HasSkillCompleted(int index) : HasConditional
{
    protected override NodeState OnUpdate(float delta) =>
        Actor.SkillEngine.GetSkill(index) is { } skill ? SuccessOrFallback(!skill.IsExecuting) : NodeState.Failure;
}
