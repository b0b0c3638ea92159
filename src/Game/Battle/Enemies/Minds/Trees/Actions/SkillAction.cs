namespace Game.Battle;

/// <summary>Casts the skill of an id, ready or not. Fails if the skill engine refuses.</summary>
public sealed class SkillAction(int index) : ActorNode
{
    public bool IsChangeToCastSkill { get; init; } = true;

    protected override NodeState OnUpdate(float delta)
    {
        if (!Actor.SkillEngine.CastSkill(index))
            return NodeState.Failure;

        if (IsChangeToCastSkill)
            Actor.Machine.ChangeState<ActorCastSkillState>();
        return NodeState.Success;
    }
}
