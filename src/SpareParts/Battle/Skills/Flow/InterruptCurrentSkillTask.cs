namespace Game.Battle;

/// <summary>Stops the skill that the caster cast last, usually the step's own. It does not complete by itself.</summary>
public sealed class InterruptCurrentSkillTask : SkillTask
{
    protected override async Task Act()
    {
        Caster.SkillEngine.InterruptCurrentSkill();
        await UntilEnded();
    }
}
