using Game.Data;

namespace Game.Battle;

/// <summary>Whether there is a target within the attack range of the enemy's table row.</summary>
public sealed class TargetInAttackRangeDecision : ActorNode
{
    private float range;

    protected override void OnLoaded() => range = DataManager.Base.Enemy.Get(Object.TemplateId)?.BaseRangeAtk ?? EnemyTemplate.UsualSightRange;

    protected override NodeState OnUpdate(float delta) => SuccessOrFailure(HasTargetWithin(range));
}
