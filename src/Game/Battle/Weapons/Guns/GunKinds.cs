namespace Game.Battle;

// Their patterns and bullets make them what they are. Each is a kind of its own for whoever asks which one a hero holds.

public sealed class RifleGunWeapon : GunBase;

public sealed class KunaiWeapon : GunBase;

public sealed class ShurikenWeapon : GunBase;

public sealed class RailGunWeapon : GunBase;

public sealed class IcyGunWeapon : GunBase;

public sealed class FireGunWeapon : GunBase;

public sealed class BoomerangWeapon : GunBase;

public sealed class ElectricBallistaWeapon : GunBase;

public sealed class FlameThrower : GunBase;
