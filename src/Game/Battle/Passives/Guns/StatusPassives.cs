using Game.Data;

namespace Game.Battle;

/// <summary>Applies a status to enemies that survive a hit of the wearer's weapon.</summary>
public abstract class WeaponStatusPassive(EStatus status) : WeaponPassive
{
    protected override void OnEnabled() => Listen(EventKey.AttackEventByWeapon, Afflict);

    protected virtual bool Affects(ActorBase defender) => true;

    protected abstract void Tune(BaseStatus status);

    private void Afflict(ActorBase? attacker, ActorBase defender)
    {
        if (ItemEquipment != null && attacker == Caster && Affects(defender) && defender.StatusEngine.AddStatus(Caster, status, this) is { } added)
            Tune(added);
    }
}

/// <summary>Burns enemies.</summary>
public sealed class FireGunPassive() : WeaponStatusPassive(EStatus.Flame)
{
    private readonly ValueConfigSearch flameStatusDuration = new("[FireGun]Flame_Duration", 3);
    private readonly ValueConfigSearch flameStatusDmgTickrate = new("[FireGun]Flame_Tickrate", 0.5f);
    private readonly ValueConfigSearch flameStatusDmgMul = new("[FireGun]Flame_DmgMul", 0.12f);
    private readonly ValueConfigSearch epicFlameStatusDmgMul = new("[FireGun]Flame_Epic_DmgMul", 0.16f);

    protected override void Tune(BaseStatus status)
    {
        status.SetDuration(flameStatusDuration.FloatValue);
        status.SetCooldown(flameStatusDmgTickrate.FloatValue);
        status.SetDmgMul((IsEpic ? epicFlameStatusDmgMul : flameStatusDmgMul).FloatValue);
    }
}

/// <summary>Slows the movement and fire rate of ordinary enemies.</summary>
public sealed class IcyGunPassive() : WeaponStatusPassive(EStatus.Freeze)
{
    private readonly ValueConfigSearch freezeStatusDuration = new("[IcyGun]Freeze_Duration", 2);
    private readonly ValueConfigSearch freezeStatusStat = new("[IcyGun]Freeze_Stat", -0.35f);
    private readonly ValueConfigSearch epicFreezeStatusStat = new("[IcyGun]Freeze_Epic_Stat", -0.45f);
    private readonly ValueConfigSearch legendaryFreezeStatusStat = new("[IcyGun]Freeze_Legendary_Stat", -0.55f);
    private AttributeStatModifier[] modifiers = [];

    public override void Play()
    {
        float change = (IsLegendary ? legendaryFreezeStatusStat : IsEpic ? epicFreezeStatusStat : freezeStatusStat).FloatValue;
        modifiers =
        [
            new AttributeStatModifier(StatKey.SpeedMove, new StatModifier(EStatMod.PercentAdd, change)),
            new AttributeStatModifier(StatKey.FireRate, new StatModifier(EStatMod.PercentAdd, change)),
        ];
    }

    protected override bool Affects(ActorBase defender) => defender.IsOrdinaryEnemy;

    protected override void Tune(BaseStatus status)
    {
        status.SetDuration(freezeStatusDuration.FloatValue);
        ((StatStatus)status).AddFreezeStat(modifiers);
    }
}

/// <summary>Makes enemies bleed, from Epic on.</summary>
public sealed class KunaiPassive() : WeaponStatusPassive(EStatus.Bleeding)
{
    private readonly ValueConfigSearch epicBleedingDuration = new("[Kunai]Bleeding_Epic_Duration", 3);
    private readonly ValueConfigSearch epicBleedingTickrate = new("[Kunai]Bleeding_Epic_Tickrate", 0.5f);
    private readonly ValueConfigSearch epicBleedingDmgMul = new("[Kunai]Bleeding_Epic_DmgMul", 0.05f);
    private readonly ValueConfigSearch legendaryBleedingDmgMul = new("[Kunai]Bleeding_Legendary_DmgMul", 0.08f);

    protected override bool Affects(ActorBase defender) => IsEpic;

    protected override void Tune(BaseStatus status)
    {
        status.SetDuration(epicBleedingDuration.FloatValue);
        status.SetCooldown(epicBleedingTickrate.FloatValue);
        status.SetDmgMul((IsLegendary ? legendaryBleedingDmgMul : epicBleedingDmgMul).FloatValue);
    }
}
