/*
 * Maps gun ids to factories that build weapon definitions. HeroOutfitter calls Get when it
 * prepares a hero or a shadow or swaps the held gun, then passes the result to the weapon handler
 * together with the equipped item. Ids reads the keys of the same table, so a new entry becomes
 * listed and obtainable at once.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>
/// The definitions of the hero's guns. Rate, damage and speed are in the table of weapons; the patterns are here, and the
/// bullets' abilities in <see cref="GunBullets"/>.
/// </summary>
public static class Guns
{
    /// <summary>
    /// Values are factories, so each lookup builds a new gun with its own pattern objects instead
    /// of handing one instance to several holders. The key and the Id inside an entry are written
    /// separately and must be kept equal. Keys are case-sensitive: "kunai" does not find "Kunai". A
    /// repeated key would silently replace the earlier entry, because the indexer form of the
    /// initializer assigns rather than adds.
    /// </summary>
    private static readonly Dictionary<string, Func<GunBase>> All = new()
    {
        ["RifleGun"] = () => new RifleGunWeapon
        {
            Id = "RifleGun",
            ShootPatterns = [new Spread_ShootPattern()],
            WeaponPassives = ["Equipment/RifleGunPassive"],
        },
        ["Kunai"] = () => new KunaiWeapon
        {
            Id = "Kunai",
            Range = 8,
            ShootPatterns = [new Spread_ShootPattern { BulletCount = 3, SpreadAngleConfig = new("[Kunai]SpreadAngle", 3), CenterOnMiddleBullet = true }],
            WeaponPassives = ["Equipment/KunaiPassive"],
        },
        ["Shuriken"] = () => new ShurikenWeapon
        {
            Id = "Shuriken",
            ShootPatterns = [new Spread_ShootPattern()],
            WeaponPassives = ["Equipment/EquipmentStealLifePassive"],
        },
        ["GatlingGun"] = () => new GatlingGunWeapon
        {
            Id = "GatlingGun",
            SoundVolume = 0.35f,
            ShootPatterns = [new Spread_ShootPattern { Scatter = 4 }],
            WeaponPassives = ["Equipment/GatlingGunPassive"],
        },
        ["RailGun"] = () => new RailGunWeapon
        {
            Id = "RailGun",
            ShootPatterns = [new Spread_ShootPattern()],
            WeaponPassives = ["Equipment/RailGunPassive"],
        },
        ["IcyGun"] = () => new IcyGunWeapon
        {
            Id = "IcyGun",
            ShootPatterns = [new Spread_ShootPattern()],
            WeaponPassives = ["Equipment/IcyGunPassive"],
        },
        ["FireGun"] = () => new FireGunWeapon
        {
            Id = "FireGun",
            ShootPatterns = [new Spread_ShootPattern()],
            WeaponPassives = ["Equipment/FireGunPassive"],
        },
        ["Boomerang"] = () => new BoomerangWeapon
        {
            Id = "Boomerang",
            ShootPatterns = [new Spread_ShootPattern()],
            WeaponPassives = ["Equipment/BoomerangPassive"],
        },
        ["ElectricBallista"] = () => new ElectricBallistaWeapon
        {
            Id = "ElectricBallista",
            ShootPatterns = [new Spread_ShootPattern()],
            WeaponPassives = ["Equipment/ElectricBallistaPassive"],
        },
        ["FlameThrower"] = () => new FlameThrower
        {
            Id = "FlameThrower",
            Range = GunBullets.FLAME_REACH,
            SoundVolume = 0.3f,
            ShootPatterns = [new Spread_ShootPattern { Scatter = 5 }],
            WeaponPassives = ["Equipment/BunkerPassive"],
        },
        ["SharkGun"] = () => new SharkGunWeapon { Id = "SharkGun", ShootPatterns = [new Spread_ShootPattern()] },
    };

    /// <summary>The ids of all guns, which are also the ids of their items.</summary>
    public static IReadOnlyCollection<string> Ids => All.Keys;

    /// <summary>The definition of a gun. An unknown id returns the starter gun, so that a hero is never unarmed.</summary>
    public static GunBase Get(string id)
    {
        // A null id would throw here rather than reach the fallback, so HeroOutfitter substitutes
        // a string when no main weapon is equipped.
        if (All.TryGetValue(id, out Func<GunBase>? create))
            return create();

        // The caller gets no other sign of the substitution except that the returned gun carries
        // the Id from the starter's entry, not the requested one.
        Logger.Missing($"[Guns] there is no gun \"{id}\"; {EquipmentTable.StarterGun} takes its place");
        // The starter gun must stay a key of the table, or this lookup throws
        // KeyNotFoundException.
        return All[EquipmentTable.StarterGun]();
    }
}
