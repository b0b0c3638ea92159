namespace Game.Battle;

/// <summary>Casts one of the skills that are ready. Fails if there is none.</summary>
public sealed class CastRandomSkill : ActorNode
{
    protected override NodeState OnUpdate(float delta)
    {
        if (!Actor.SkillEngine.CastSkillRandom())
            return NodeState.Failure;

        Actor.Machine.ChangeState<ActorCastSkillState>();
        return NodeState.Success;
    }
}
