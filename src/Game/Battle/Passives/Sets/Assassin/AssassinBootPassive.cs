/*
 * Gives the wearer a timed speed burst. Play and each stage start refill currentDuration; OnUpdate
 * then adds the percent modifier, counts the time down and takes the modifier away at zero.
 * Whether a burst is running is read from the wearer's stats, not from a flag of its own.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Increases the speed for a while at the start of each stage, and from Legendary on also permanently.</summary>
public sealed class AssassinBootPassive : SetPiecePassive
{
    private readonly ValueConfigSearch epicIncreaseSpeedPercentAdd = new("[AssassinBoot]Epic_BurstSpeed");
    private readonly ValueConfigSearch epicIncreaseSpeedDuration = new("[AssassinBoot]Epic_BurstDuration");
    private readonly ValueConfigSearch legendaryIncreaseSpeedFlat = new("[AssassinBoot]Legendary_Speed");
    private readonly StatModifier statSpeedPercentAddModifier = new(EStatMod.PercentAdd, 0);
    private Ref<EffectAbstract> trail;
    private float currentDuration;

    public override void Play()
    {
        if (IsLegendary)
            AddToWearer(StatKey.SpeedMove, new StatModifier(EStatMod.Flat, legendaryIncreaseSpeedFlat.FloatValue));
        Restart();
    }

    public override void OnUpdate()
    {
        if (currentDuration <= 0)
            return;

        // The first update only begins the burst, and the countdown starts with the next one. A
        // restart during a burst finds the modifier in place, so it refills the time without a
        // second modifier or trail.
        if (!Caster.Stats.HasModifier(StatKey.SpeedMove, statSpeedPercentAddModifier))
            BeginBurst();
        else if ((currentDuration -= GameTime.Delta) <= 0)
            EndBurst();
    }

    protected override void OnEnabled() => Listen(EventKey.StageStart, Restart);

    protected override void OnDisabled() => EndBurst();

    private void Restart() => currentDuration = IsEpic ? epicIncreaseSpeedDuration.FloatValue : 0;

    private void BeginBurst()
    {
        statSpeedPercentAddModifier.Value = epicIncreaseSpeedPercentAdd.FloatValue;
        Caster.Stats.AddModifier(StatKey.SpeedMove, statSpeedPercentAddModifier, this);
        trail = ShowOnWearer(SetEffects.Haste).Ref();
    }

    private void EndBurst()
    {
        // Without this, the next OnUpdate would find time left but no modifier, and begin the
        // burst again.
        currentDuration = 0;
        Caster.Stats.RemoveModifier(StatKey.SpeedMove, statSpeedPercentAddModifier);
        trail.Value?.Stop();
    }
}
