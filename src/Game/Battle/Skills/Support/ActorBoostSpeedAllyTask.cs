/*
 * Raises the fire rate of the actors found at the start, then waits out the duration. Each change
 * registers its own undo through AtStepEnd before the wait begins, so the undo is already in place
 * if the step is cut short.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Raises the fire rate of its targets, and shows the speed overlay meanwhile.</summary>
public sealed class ActorBoostSpeedAllyTask : AllySupportTask
{
    private const string BoostEffect = "VFX_Player_SpeedDrone";

    /// <summary>0.5 adds half.</summary>
    public required ValueConfigSearch Rate { get; init; }

    /// <summary>Whole seconds.</summary>
    public required ValueConfigSearch Duration { get; init; }

    protected override async Task Act()
    {
        // A rate of 0.5 and a caster stat of 0.2 give 0.7, shared by all targets.
        float bonus = Rate.For(Caster) + Caster.GetStatValue(StatKey.BoostFireRateAdditional);
        foreach (ActorBase target in FindTargets())
            Boost(target, new StatModifier(EStatMod.PercentAdd, bonus));

        Messenger.Broadcast(EventKey.SpeedBoost, true);
        AtStepEnd(static () => Messenger.Broadcast(EventKey.SpeedBoost, false));
        await Wait(Duration.IntFor(Caster));
    }

    private void Boost(ActorBase target, StatModifier fireRateMod)
    {
        target.Stats.AddModifier(StatKey.FireRate, fireRateMod, this);
        // Removal needs the modifier that was added, hence the capture.
        AtStepEnd(() => target.Stats.RemoveModifier(StatKey.FireRate, fireRateMod));
        GameObjectSpawner.Get<EffectAbstract>(BoostEffect).Active(target.GetPosition()).SetParent(target.Object);
    }
}
