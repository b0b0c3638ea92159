using Game.Data;

namespace Game.Battle;

/// <summary>Applies a status that deals a share of the owner's damage at intervals to enemies that are hit.</summary>
public abstract class DamageOverTimeBuff(EStatus status, ValueConfigSearch duration, ValueConfigSearch tickRate) : OnHitStatusBuff(status)
{
    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Dmg];

    protected override void SetUp(BaseStatus added)
    {
        added.SetDuration(duration.FloatValue);
        added.SetDmgMul(GetValue(StatKey.Dmg));
        added.SetCooldown(tickRate.FloatValue);
    }
}

/// <summary>Poisons enemies that are hit.</summary>
public sealed class PoisonAttackBuff() : DamageOverTimeBuff(
    EStatus.Poison, new ValueConfigSearch("Buff_PoisonAttack_Duration"), new ValueConfigSearch("Buff_PoisonAttack_Tickrate"));

/// <summary>Burns enemies that are hit.</summary>
public sealed class FlameAttackBuff() : DamageOverTimeBuff(
    EStatus.Flame, new ValueConfigSearch("Buff_FlameAttack_Duration"), new ValueConfigSearch("Buff_FlameAttack_Tickrate"));
