using Game.Data;

namespace Game.Battle;

/// <summary>From Epic on, increases the damage with each consecutive hit on the same enemy.</summary>
public sealed class GatlingGunPassive : WeaponPassive
{
    private readonly ValueConfigSearch stepIncreaseDmg = new("[GatlingGun]Epic_StepIncreaseDmg", 0.02f);
    private readonly ValueConfigSearch maxIncreaseDmg = new("[GatlingGun]Epic_MaxIncreaseDmg", 0.3f);
    private ActorBase? lastActorDefender;
    private float focusFireStat;

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, Focus);

    private void Focus(ActorBase? attacker, ActorBase defender, DamageSource hit)
    {
        if (ItemEquipment == null || !IsEpic || attacker != Caster)
            return;

        focusFireStat = defender == lastActorDefender ? MathF.Min(focusFireStat + stepIncreaseDmg.FloatValue, maxIncreaseDmg.FloatValue) : 0;
        lastActorDefender = defender;
        if (focusFireStat > 0)
            hit.Damage.BaseValue *= 1 + focusFireStat;
    }
}
