using Game.Data;

namespace Game.Battle;

/// <summary>Heals its targets once a second. When it is cut short, they get the remaining heals at once.</summary>
public sealed class ActorHealAllyTask : AllySupportTask
{
    /// <summary>The share of the maximum health that each heal gives.</summary>
    public required ValueConfigSearch HealRate { get; init; }

    /// <summary>Whole seconds.</summary>
    public required ValueConfigSearch HealTime { get; init; }

    protected override async Task Act()
    {
        List<ActorBase> targets = FindTargets();
        float rate = HealRate.For(Caster) + Caster.GetStatValue(StatKey.HealRateAdditional);
        int healsLeft = HealTime.IntFor(Caster);
        AtStepEnd(() => Heal(targets, rate * healsLeft));

        while (healsLeft > 0)
        {
            healsLeft--;
            Heal(targets, rate);
            await Wait(1);
        }
    }

    private static void Heal(List<ActorBase> targets, float share)
    {
        foreach (ActorBase target in targets)
        {
            if (share > 0 && target is { IsAlive: true, IsDead: false, HealthHandler: { } health })
                target.Heal(share * health.GetMaxHP());
        }
    }
}
