using Game.Data;

namespace Game.Battle;

/// <summary>Reduces the damage taken.</summary>
public sealed class BetterArmorBuff : PassiveBuff
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.ReduceDmg];
}
