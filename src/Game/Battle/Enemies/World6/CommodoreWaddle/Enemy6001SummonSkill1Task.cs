namespace Game.Battle;

/// <summary>Commodore Waddle: calls up a ring of penguins at the animation's event, unless some of the last ring still circle.</summary>
public sealed class Enemy6001SummonSkill1Task(Enemy6001SummonSkill1 summon) : SkillTask
{
    public required string Animation { get; init; }

    public string Event { get; init; } = StepAnimation.ATTACK_TRACKING;

    public override void Check(SkillCheck check)
    {
        check.Animation(Animation, Event);
        check.Template(summon.Penguin.BulletTemplate);
    }

    protected override async Task Act()
    {
        if (summon.Waiting > 0)
            return;

        summon.SetCaster(Caster);
        await Play(Animation).On(Event, summon.Play).UntilOver();
    }
}
