using Game.Data;

namespace Game.Battle;

/// <summary>Pulls the trigger at a steady rate. It never completes, so it runs beside another step.</summary>
public sealed class ActorTriggerAttackRepeatTask : SkillTask
{
    private double lastTrigger;

    /// <summary>Triggers a second; slow motion does not slow them.</summary>
    public required ValueConfigSearch FireRate { get; init; }

    public Feedback? TriggerFb { get; init; }

    protected override async Task Act()
    {
        while (true)
        {
            await NextStep();
            if (Clock.Now - lastTrigger < 1 / FireRate.For(Caster))
                continue;

            lastTrigger = Clock.Now;
            TriggerFb?.Play();
            Attacker.Trigger();
        }
    }
}
