namespace Game.Battle;

/// <summary>Starts the cooldown of one of the caster's skills anew.</summary>
public sealed class ResetCoolDownTask(int skillId) : InstantSkillTask
{
    protected override void Apply() =>
        (Caster.SkillEngine.GetSkill(skillId) as BaseSkill ?? throw GiveUp($"needs the skill {skillId}")).StartCooldown();
}
