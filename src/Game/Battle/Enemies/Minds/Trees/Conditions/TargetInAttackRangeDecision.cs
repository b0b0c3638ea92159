using Game.Data;

namespace Game.Battle;

/// <summary>Whether a target is within the attack range of the enemy's table row, while the enemy is in view and its warning can be seen.</summary>
public sealed class TargetInAttackRangeDecision : ActorNode
{
    private float range;

    protected override void OnLoaded() => range = DataManager.Base.Enemy.Get(Object.TemplateId)?.BaseRangeAtk ?? EnemyTemplate.UsualSightRange;

    protected override NodeState OnUpdate(float delta) => SuccessOrFailure(HasTargetWithin(range) && Camera.Main.Area.Contains(Actor.GetMidPos()));
}
