namespace Game.Battle;

/// <summary>Aims at the target and fires the caster's weapon once.</summary>
public sealed class ActorAttackNearestTargetTask : InstantSkillTask
{
    protected override void Apply()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        AimAtTarget(target.GetMidPos());
        DropAimIfCutShort();
        Attacker.Trigger((target.GetMidPos() - Weapons.DefaultAttackPoint.Position).Unit(), target);
    }
}
