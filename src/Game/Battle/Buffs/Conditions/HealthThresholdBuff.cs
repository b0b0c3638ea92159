using Game.Data;

namespace Game.Battle;

/// <summary>Adds the modifier of its level to one stat while the owner's health is on one side of a threshold.</summary>
public abstract class HealthThresholdBuff(StatKey key, ValueConfigSearch hpTrigger, bool needsLowHealth) : AbstractBuff
{
    private bool isApplied;

    public override IReadOnlyList<StatKey> RequiredValues => [key];

    public override float Intensity => isApplied ? 1 : 0;

    private bool IsMet => needsLowHealth ? Caster.HealPercent <= hpTrigger.FloatValue : Caster.HealPercent >= hpTrigger.FloatValue;

    /// <summary>The previous level's modifier has just been removed.</summary>
    public override void Play() => Apply(IsMet);

    protected override void OnTick(float dt)
    {
        if (IsMet != isApplied)
            Apply(!isApplied);
    }

    private void Apply(bool applies)
    {
        isApplied = applies;

        if (applies)
            AddToOwner(key);
        else
            Caster.Stats.RemoveModifier(key, GetModifier(key));
    }
}

/// <summary>More damage at low health.</summary>
public sealed class BerserkBuff() : HealthThresholdBuff(StatKey.Dmg, new ValueConfigSearch("Buff_Berserk_HpTrigger"), needsLowHealth: true);

/// <summary>A higher fire rate at low health.</summary>
public sealed class StressBuff() : HealthThresholdBuff(StatKey.FireRate, new ValueConfigSearch("Buff_Stress_HpTrigger"), needsLowHealth: true);

/// <summary>More damage at high health.</summary>
public sealed class MentalPowerBuff() : HealthThresholdBuff(StatKey.Dmg, new ValueConfigSearch("Buff_MentalPower_HpTrigger"), needsLowHealth: false);
