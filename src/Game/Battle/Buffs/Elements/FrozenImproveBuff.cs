using Game.Data;

namespace Game.Battle;

/// <summary>Waves of frost that slow all enemies. The first comes at once, without waiting for the next stage.</summary>
public sealed class FrozenImproveBuff : StatusWaveBuff
{
    private readonly ValueConfigSearch duration = new("Buff_FrozenImprove_Duration", 6);
    private readonly ValueConfigSearch slowRate = new("Buff_FrozenImprove_SlowRate", -0.4f);
    private readonly ValueConfigSearch spacing = new("Buff_FrozenImprove_Spacing", 10);

    public FrozenImproveBuff() => Total = new ValueConfigSearch("Buff_FrozenImprove_Total", 3);

    protected override float Spacing => spacing.FloatValue;

    protected override void OnCreated()
    {
        base.OnCreated();
        Refill();
    }

    protected override void SetUp(BaseStatus added)
    {
        added.SetDuration(duration.FloatValue);
        ((StatStatus)added).AddFreezeStat([new AttributeStatModifier(StatKey.SpeedMove, new StatModifier(EStatMod.PercentAdd, slowRate.FloatValue))]);
    }
}
