using Game.Data;

namespace Game.Battle;

/// <summary>
/// Processes every hit: reduction, bonus, head shot, dodge, critical hit, caps, then armour or health. The order is part of
/// the rules, since cards and passives listen to events in between.
/// </summary>
public class DamageHandler : Component, IDamageHandler
{
    private const float MAX_DAMAGE_CAP = PlayerStat.MostCritDmg;

    private const float MIN_DAMAGE_CAP = 1;

    /// <summary>The largest share of the player's health that one hit can take.</summary>
    private const float PlayerCap = 0.5f;

    private double lastGetHitTime = double.NegativeInfinity;

    /// <summary>Raised after every accepted hit.</summary>
    public event Action? DamageEvent;

    /// <summary>The seconds after a hit in which further hits are refused.</summary>
    public ValueConfigSearch GetHitSpacing { get; init; } = new("", "0");

    public EHitResult GetHit(IDamageDealer? damageDealer, DamageSource damageSourceOrigin, out DamageSource outDamage)
    {
        DamageSource hit = outDamage = damageSourceOrigin.Clone();
        ActorBase? attacker = hit.Attacker is { IsAlive: true } ? hit.Attacker : null;

        if (Clock.Now - lastGetHitTime < GetHitSpacing.For(Object) || hit.Value == 0)
            return EHitResult.Failed;
        if (hit.Defender is not { } defender || defender.IsDead || defender.Locks.Damage.IsHeld || !defender.IsVulnerable)
            return EHitResult.Failed;

        AddShare(hit, EStatMod.PercentMul, -defender.GetStatValue(StatKey.ReduceDmg));
        if (attacker != null)
        {
            AddBonus(hit, attacker, defender);
            TryHeadShot(hit, attacker, defender);
            TryDodge(hit, defender);
        }

        hit.Damage.RecalculateValue();
        Messenger.Broadcast(EventKey.BeforeHit, attacker, defender, hit);

        float beforeCritical = hit.Value;
        if (attacker != null)
            TryCritical(hit, attacker);
        Bound(hit, defender, beforeCritical);

        if (AppliesDamage)
        {
            Messenger.Broadcast(EventKey.BeforeHit2, attacker, defender, hit);
            Apply(hit, defender);
        }

        Listeners.Call(DamageEvent);
        RaiseHitEvents(hit, attacker, defender);
        lastGetHitTime = Clock.Now;
        return EHitResult.Success;
    }

    /// <summary>Whether hits reduce armour and health. Events and effects happen in any case.</summary>
    protected virtual bool AppliesDamage => true;

    private static void AddBonus(DamageSource hit, ActorBase attacker, ActorBase defender)
    {
        ITagger tags = defender.Tagger;
        if (!tags.HasTag(ETag.Enemy))
            return;

        if (tags.HasTag(ETag.Boss) || tags.HasTag(ETag.MiniBoss))
            AddShare(hit, EStatMod.PercentAdd, attacker.GetStatValue(StatKey.DmgIncreaseBoss));
        if (tags.HasTag(ETag.Melee))
            AddShare(hit, EStatMod.PercentAdd, attacker.GetStatValue(StatKey.DmgIncreaseMeleeEnemy));
        if (tags.HasTag(ETag.Range))
            AddShare(hit, EStatMod.PercentAdd, attacker.GetStatValue(StatKey.DmgIncreaseRangeEnemy));
    }

    /// <summary>Most shares are 0, and a modifier for each would be garbage with every hit.</summary>
    private static void AddShare(DamageSource hit, EStatMod type, float share)
    {
        if (share != 0)
            hit.AddModifier(new StatModifier(type, share));
    }

    private static void TryHeadShot(DamageSource hit, ActorBase attacker, ActorBase defender)
    {
        ITagger tags = defender.Tagger;
        if (tags.HasTag(ETag.Tower) || tags.HasTag(ETag.Boss) || tags.HasTag(ETag.MiniBoss))
            return;
        if (!Rolls(attacker.GetStatValue(StatKey.HeadshotRate)))
            return;

        hit.DamageType = EDamage.HeadShot;
        hit.Value = defender.GetHealthPoint();
    }

    private static void TryDodge(DamageSource hit, ActorBase defender)
    {
        if (!Rolls(defender.GetStatValue(StatKey.DodgeRate)))
            return;

        hit.DamageType = EDamage.Missed;
        hit.Value = 0;
    }

    private static void TryCritical(DamageSource hit, ActorBase attacker)
    {
        if (hit.DamageType == EDamage.Missed || (!hit.IsCrit && !Rolls(attacker.GetStatValue(StatKey.CritRate))))
            return;

        hit.IsCrit = true;
        hit.DamageType = EDamage.Critical;
        hit.AddModifier(new StatModifier(EStatMod.FlatMul, attacker.GetStatValue(StatKey.CritDmg)));
    }

    private static void Bound(DamageSource hit, ActorBase defender, float beforeCritical)
    {
        hit.Damage.SetConstraintMax(beforeCritical * MAX_DAMAGE_CAP);
        hit.Damage.SetConstraintMin(MIN_DAMAGE_CAP);
        if (defender.Tagger.HasTag(ETag.Player))
            hit.Damage.SetConstraintMax(defender.GetStatValue(StatKey.Hp) * PlayerCap);
    }

    /// <summary>Damage beyond the remaining armour is not carried over to health.</summary>
    private static void Apply(DamageSource hit, ActorBase defender)
    {
        if (hit.DamageType == EDamage.Missed || defender.HealthHandler is not { } health)
            return;

        int amount = (int)MathF.Min(hit.Value, int.MaxValue / 2);
        if (health.GetArmor() > 0)
            health.AddArmor(-amount);
        else
            health.AddHealth(-amount);
    }

    private static void RaiseHitEvents(DamageSource hit, ActorBase? attacker, ActorBase defender)
    {
        if (defender.GetHealthPoint() <= 0)
        {
            Messenger.Broadcast(EventKey.KilledBy, attacker, defender);
            return;
        }

        Messenger.Broadcast(hit.Kind == EDamageSource.Weapon ? EventKey.AttackEventByWeapon : EventKey.AttackEvent, attacker, defender);
        defender.AnimationHandler?.SetGetHit();
    }

    /// <summary>A rate of 0 never succeeds, even if the random number is exactly 0.</summary>
    private static bool Rolls(float rate) => rate > 0 && Dice.Value <= rate;
}
