using Game.Data;

namespace Game.Battle;

/// <summary>Fires sharks that explode. It has no passive: <see cref="SharkBulletImpactHandler"/> reads its rarity and these values.</summary>
public sealed class SharkGunWeapon : GunBase
{
    public ValueConfigSearch RadiusExplosion { get; } = new("[SharkGun]Blast_Radius");

    public ValueConfigSearch EpicRadiusExplosion { get; } = new("[SharkGun]Blast_Epic_Radius");

    /// <summary>The explosion's share of the holder's damage.</summary>
    public ValueConfigSearch DmgExplosionMul { get; } = new("[SharkGun]Blast_DmgMul");

    /// <summary>Seconds that the whirlpool lasts.</summary>
    public ValueConfigSearch LegendaryHoleDuration { get; } = new("[SharkGun]Whirlpool_Legendary_Duration");
}
