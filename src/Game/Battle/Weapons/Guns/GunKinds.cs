/*
 * Gives each of these guns a distinct type that adds no members, so code can tell them apart by
 * type while GunBase supplies the behaviour.
 */
namespace Game.Battle;

// Guns that differ only by their patterns and bullets.

public sealed class RifleGunWeapon : GunBase;

public sealed class KunaiWeapon : GunBase;

public sealed class ShurikenWeapon : GunBase;

public sealed class RailGunWeapon : GunBase;

public sealed class IcyGunWeapon : GunBase;

public sealed class FireGunWeapon : GunBase;

public sealed class BoomerangWeapon : GunBase;

public sealed class ElectricBallistaWeapon : GunBase;

public sealed class FlameThrower : GunBase;
