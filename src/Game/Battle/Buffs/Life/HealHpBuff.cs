using Game.Data;

namespace Game.Battle;

/// <summary>Heals a share of the maximum health at every play.</summary>
public sealed class HealHpBuff : AbstractBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Hp];

    public override void Play() => Caster.Heal((int)GetHealAmount());
}
