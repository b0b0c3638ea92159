using Game.Data;

namespace Game.Battle;

/// <summary>Lets the owner's bullets fly on after a contact, and weakens the hits that follow.</summary>
/// <param name="dmgReduceRates">The damage factor by the number of earlier contacts; the last one holds from there on.</param>
public abstract class FollowUpHitBuff(params float[] dmgReduceRates) : AbstractBuff
{
    private readonly StatModifier[] factors = [.. dmgReduceRates.Select(static rate => new StatModifier(EStatMod.Percent, rate))];

    public override IReadOnlyList<StatKey> RequiredValues => [StatKey.Number];

    /// <summary>How many contacts the current level adds.</summary>
    protected int Count => Stacks * (int)GetValue(StatKey.Number);

    protected abstract void Extend(BulletBase bullet, ShotModifiers shot);

    /// <summary>The contacts of this card's kind that the bullet has had.</summary>
    protected abstract int ContactsOf(BulletBase bullet);

    protected override void OnEnabled()
    {
        Listen(EventKey.PreFire, (shooter, bullet, shot) =>
        {
            if (bullet != null && IsOwner(shooter))
                Extend(bullet, shot);
        });

        Listen(EventKey.BulletImpact, (bullet, damage) =>
            damage.AddModifier(factors[Math.Clamp(ContactsOf(bullet), 0, factors.Length - 1)]));
    }
}
