using Game.Data;

namespace Game.Battle;

/// <summary>Fires sharks that explode. It has no passive: <see cref="SharkBulletImpactHandler"/> reads its rarity and these values.</summary>
public sealed class SharkGunWeapon : GunBase
{
    public ValueConfigSearch Aoe_RadiusExplosion { get; } = new("[SharkGun]Blast_Radius");

    public ValueConfigSearch Epic_aoe_RadiusExplosion { get; } = new("[SharkGun]Blast_Epic_Radius");

    /// <summary>The explosion's share of the holder's damage.</summary>
    public ValueConfigSearch Aoe_DmgExplosionMul { get; } = new("[SharkGun]Blast_DmgMul");

    /// <summary>Seconds that the whirlpool lasts.</summary>
    public ValueConfigSearch Legendary_aoe_HoleDuration { get; } = new("[SharkGun]Whirlpool_Legendary_Duration");
}
