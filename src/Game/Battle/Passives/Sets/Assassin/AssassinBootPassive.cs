using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Increases the speed for a while at the start of each stage, and from Legendary on also permanently.</summary>
public sealed class AssassinBootPassive : SetPiecePassive
{
    private readonly ValueConfigSearch burstSpeed = new("[AssassinBoot]Epic_BurstSpeed");
    private readonly ValueConfigSearch burstDuration = new("[AssassinBoot]Epic_BurstDuration");
    private readonly ValueConfigSearch legendarySpeed = new("[AssassinBoot]Legendary_Speed");
    private readonly StatModifier burst = new(EStatMod.PercentAdd, 0);
    private Ref<EffectAbstract> trail;
    private float secondsLeft;

    public override void Play()
    {
        if (IsLegendary)
            AddToWearer(StatKey.SpeedMove, new StatModifier(EStatMod.Flat, legendarySpeed.FloatValue));
        Restart();
    }

    public override void OnUpdate()
    {
        if (secondsLeft <= 0)
            return;

        if (!Caster.Stats.HasModifier(StatKey.SpeedMove, burst))
            BeginBurst();
        else if ((secondsLeft -= GameTime.Delta) <= 0)
            EndBurst();
    }

    protected override void OnEnabled() => Listen(EventKey.StageStart, Restart);

    protected override void OnDisabled() => EndBurst();

    private void Restart() => secondsLeft = IsEpic ? burstDuration.FloatValue : 0;

    private void BeginBurst()
    {
        burst.Value = burstSpeed.FloatValue;
        Caster.Stats.AddModifier(StatKey.SpeedMove, burst, this);
        trail = ShowOnWearer(SetEffects.Haste).Ref();
    }

    private void EndBurst()
    {
        secondsLeft = 0;
        Caster.Stats.RemoveModifier(StatKey.SpeedMove, burst);
        trail.Value?.Stop();
    }
}
