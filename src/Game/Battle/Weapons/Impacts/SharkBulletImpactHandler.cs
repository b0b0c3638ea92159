using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The explosion of a shark and, from Legendary on, its whirlpool. The <see cref="InstantImpactHandler"/> of the same bullet
/// deals the contact damage and counts piercing and bounces.
/// </summary>
public sealed class SharkBulletImpactHandler : ExplodeImpactHandler
{
    private (Stat? Flight, int Step) lastBlast;

    /// <summary>Checked at the contact, since the contact damage may have killed the target before the explosion.</summary>
    public override void OnTriggerBegin(Collider other)
    {
        if (other.Object.FindAbove<ITarget>() is not { } target || Touch.CanHurt(Base.Caster, target))
            base.OnTriggerBegin(other);
    }

    /// <summary>All contacts of one step make one explosion.</summary>
    public override void Impact(ITarget? target)
    {
        (Stat, int) now = (Base.DmgStat, Host.Current.Time.Steps);
        if (Base.WeaponBase is not SharkGunWeapon gun || lastBlast == now)
            return;

        lastBlast = now;
        ERarity rarity = gun.EquippableItem?.EquipmentRarity ?? ERarity.Common;
        ExplodeDmgMul = gun.Aoe_DmgExplosionMul.FloatValue;
        ExplodeSize = (rarity >= ERarity.Epic ? gun.Epic_aoe_RadiusExplosion : gun.Aoe_RadiusExplosion).FloatValue;
        base.Impact(target);

        if (rarity >= ERarity.Legendary)
            GameObjectSpawner.Get<Whirlpool>(Whirlpool.Address, EPool.Projectile).Open(Position, gun.Legendary_aoe_HoleDuration.FloatValue);
    }
}
