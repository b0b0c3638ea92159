using Game.Data;

namespace Game.Battle;

/// <summary>Slows enemies that are hit.</summary>
public sealed class FreezeAttackBuff() : OnHitStatusBuff(EStatus.Freeze)
{
    private readonly ValueConfigSearch freezeAttackDuration = new("Buff_FreezeAttack_Duration");
    private AttributeStatModifier[] slow = [];

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.SpeedMove];

    public override void Play() =>
        slow = [new AttributeStatModifier(StatKey.SpeedMove, new StatModifier(EStatMod.PercentAdd, GetValue(StatKey.SpeedMove)))];

    protected override void SetUp(BaseStatus added)
    {
        added.SetDuration(freezeAttackDuration.FloatValue);
        ((StatStatus)added).AddFreezeStat(slow);
    }
}
