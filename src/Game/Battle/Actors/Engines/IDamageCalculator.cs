namespace Game.Battle;

/// <summary>Calculates a hit without applying it. Hits that land are applied by <see cref="IDamageHandler"/>.</summary>
public interface IDamageCalculator
{
    void Initialize();

    bool CalculateDamage(ActorBase defender, ActorBase? attacker, DamageSource source, out bool lastHit, out bool crit);
}

public sealed class NullDamageCalculator : IDamageCalculator
{
    public void Initialize()
    {
    }

    public bool CalculateDamage(ActorBase defender, ActorBase? attacker, DamageSource source, out bool lastHit, out bool crit) =>
        lastHit = crit = false;
}
