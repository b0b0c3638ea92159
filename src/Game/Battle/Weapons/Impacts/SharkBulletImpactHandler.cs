using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The blast of a shark, and from Legendary on its whirlpool. The bite, and counting what the shark pierces and bounces off,
/// are left to the <see cref="InstantImpactHandler"/> of the same bullet.
/// </summary>
public sealed class SharkBulletImpactHandler : ExplodeImpactHandler
{
    private (Stat? Flight, int Step) lastBlast;

    /// <summary>Checked at the contact, since the bite may have killed the target by the time of the blast.</summary>
    public override void OnTriggerBegin(Collider other)
    {
        if (other.Object.FindAbove<ITarget>() is not { } target || Touch.CanHurt(Base.Caster, target))
            base.OnTriggerBegin(other);
    }

    /// <summary>All contacts of one step make one blast.</summary>
    public override void Impact(ITarget? target)
    {
        (Stat, int) now = (Base.DmgStat, Host.Current.Time.Steps);
        if (Base.WeaponBase is not SharkGunWeapon gun || lastBlast == now)
            return;

        lastBlast = now;
        ERarity rarity = gun.EquippableItem?.EquipmentRarity ?? ERarity.Common;
        ExplodeDmgMul = gun.DmgExplosionMul.FloatValue;
        ExplodeSize = (rarity >= ERarity.Epic ? gun.EpicRadiusExplosion : gun.RadiusExplosion).FloatValue;
        base.Impact(target);

        if (rarity >= ERarity.Legendary)
            GameObjectSpawner.Get<Whirlpool>(Whirlpool.Address, EPool.Projectile).Open(Position, gun.LegendaryHoleDuration.FloatValue);
    }
}
