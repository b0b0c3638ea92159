using Game.Data;

namespace Game.Battle;

/// <summary>Raises the maximum health and heals by the same share of the base health.</summary>
public sealed class TankerBuff : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Hp];

    public override void Play()
    {
        float share = GetValue(StatKey.Hp);
        Caster.Stats.AddModifier(StatKey.Hp, new StatModifier(EStatMod.PercentAdd, share), this);
        Caster.Heal(Caster.Stats.GetBaseValue(StatKey.Hp) * share);
    }
}
