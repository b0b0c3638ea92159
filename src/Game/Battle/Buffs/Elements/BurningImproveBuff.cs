using Game.Data;

namespace Game.Battle;

/// <summary>Waves of a damaging status; each follows when the last has run out.</summary>
public sealed class BurningImproveBuff : StatusWaveBuff
{
    public BurningImproveBuff() => Total = new ValueConfigSearch("Buff_BurningImprove_Total", 3);

    public ValueConfigSearch Duration { get; init; } = new("Buff_BurningImprove_Duration", 6);

    public ValueConfigSearch Tickrate { get; init; } = new("Buff_BurningImprove_Tickrate", 0.7f);

    public ValueConfigSearch DamageMultiply { get; init; } = new("Buff_BurningImprove_DamageMultiply", 0.06f);

    /// <summary>One step longer than the status, because an enemy that still has it would refuse the next wave.</summary>
    protected override float Spacing => Duration.FloatValue + TimeKeeper.Step;

    protected override void SetUp(BaseStatus added)
    {
        added.SetDmgMul(DamageMultiply.FloatValue);
        added.SetDuration(Duration.FloatValue);
        added.SetCooldown(Tickrate.FloatValue);
    }
}
