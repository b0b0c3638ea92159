namespace Game.Battle;

/// <summary>Fires the caster's weapon once where the caster looks.</summary>
public sealed class ActorNormalAttackTask : InstantSkillTask
{
    protected override void Apply() => Attacker.Trigger();
}
