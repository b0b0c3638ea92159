using Game.Data;

namespace Game.Battle;

/// <summary>Multiplies the fire rate, so the bonus also counts on what cards add.</summary>
public sealed class CowboyCatPassive : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.FireRate];

    public override void Play() => Caster.Stats.AddModifier(StatKey.FireRate, new StatModifier(EStatMod.PercentMul, GetValue(StatKey.FireRate)), this);
}
