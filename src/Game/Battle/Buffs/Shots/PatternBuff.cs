using Game.Data;

namespace Game.Battle;

/// <summary>Rewrites the patterns that the owner's gun has at the time of the play, and weakens the owner's hits in return.</summary>
public abstract class PatternBuff : AbstractBuff
{
    private StatModifier penalty = new(EStatMod.Percent, 1);

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Number, StatKey.ReduceDmg];

    /// <summary>The number of volleys or barrels at the current level.</summary>
    protected int Count => (int)(GetValue(StatKey.Number) * Stacks) + 1;

    public override void Play()
    {
        penalty = new StatModifier(EStatMod.Percent, GetValue(StatKey.ReduceDmg));

        if (Caster.WeaponHandler?.CurrentWeapon is not GunBase gun)
            return;

        foreach (Spread_ShootPattern pattern in gun.GetShootPattern().OfType<Spread_ShootPattern>())
            Change(pattern);
    }

    protected abstract void Change(Spread_ShootPattern pattern);

    protected override void OnEnabled() => Listen(EventKey.BeforeHit, (attacker, _, hit) =>
    {
        if (IsOwner(attacker) && hit.DamageType is EDamage.Normal or EDamage.Critical)
            hit.AddModifier(penalty);
    });
}
