namespace Game.Battle;

/// <summary>Restarts the cooldown of one of the caster's skills.</summary>
public sealed class ResetCoolDownTask(int skillId) : InstantSkillTask
{
    protected override void Apply() =>
        (Caster.SkillEngine.GetSkill(skillId) as BaseSkill ?? throw GiveUp($"needs the skill {skillId}")).StartCooldown();
}
