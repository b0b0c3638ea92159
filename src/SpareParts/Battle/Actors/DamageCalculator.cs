using Game.Data;

namespace Game.Battle;

public sealed class DamageCalculator : Component, IDamageCalculator
{
    public void Initialize()
    {
    }

    public bool CalculateDamage(ActorBase defender, ActorBase? attacker, DamageSource source, out bool lastHit, out bool crit)
    {
        lastHit = false;
        float damage = CalculatePhysicalDamage(defender, attacker, source, out crit);
        if (damage <= 0)
            return true;

        Messenger.Broadcast(EventKey.DamageToHealth, attacker, defender, damage, source);
        if (defender.HealPercent <= 0)
        {
            lastHit = true;
            Messenger.Broadcast(EventKey.KilledBy, attacker, defender);
        }

        return true;
    }

    private static float CalculatePhysicalDamage(ActorBase defender, ActorBase? attacker, DamageSource source, out bool crit)
    {
        crit = false;
        if (attacker is not { IsAlive: true })
            return source.Value;

        crit = Dice.Value <= attacker.GetStatValue(StatKey.CritRate);
        if (!crit)
            return source.Value;

        Messenger.Broadcast(EventKey.CritDamage, attacker, defender);
        return source.Value * attacker.GetStatValue(StatKey.CritDmg);
    }
}
