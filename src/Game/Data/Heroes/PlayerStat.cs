/*
 * Builds the stat groups of heroes and drones from tables whose rows hold a key, a starting value,
 * a minimum and a maximum. Reading Default creates a new group, and With then adds the shared
 * Fighter rows followed by the class's own rows, so callers do not share one group. A change to
 * Fighter therefore reaches both heroes and drones, while a change to an Own table reaches one of
 * them.
 */
using Game.Core;

namespace Game.Data;

/// <summary>The stats of a hero.</summary>
public sealed class PlayerStat : StatGroup
{
    /// <summary>The most by which a critical hit multiplies the damage.</summary>
    public const float MostCritDmg = 2;

    /// <summary>
    /// float.MinValue is the most negative finite float, not the smallest positive one, so rows
    /// that use it have no practical floor.
    /// </summary>
    private const float Lowest = float.MinValue;
    private const float Largest = float.MaxValue;

    /// <summary>
    /// None of these keys occurs in Fighter, whose rows go into the same group. ResearchReduceTime,
    /// for example, starts at 0 with bounds 0 and 0.9.
    /// </summary>
    private static readonly (StatKey Key, float Base, float Min, float Max)[] Own =
    [
        (StatKey.LifestealMul, 0, 0, Largest),
        (StatKey.DmgIncreaseBoss, 0, 0, Largest),
        (StatKey.DmgIncreaseMeleeEnemy, 0, 0, Largest),
        (StatKey.DmgIncreaseRangeEnemy, 0, 0, Largest),
        (StatKey.IncreaseAllResourceIdle, 0, 0, Largest),
        (StatKey.QuagmireMul, 1, 0, Largest),
        (StatKey.ResourceIdleTime, 0, Lowest, Largest),
        (StatKey.HoekReduceTime, 0, 0, 0.9f),
        (StatKey.HoekStorage, ConstantValue.HoekCapacityDefault, Lowest, Largest),
        (StatKey.ResearchReduceTime, 0, 0, 0.9f),
        (StatKey.DroneFireRate, 1, 0, Largest),
        (StatKey.DroneDmg, 0, 0, Largest),
    ];

    /// <summary>The stats that heroes and drones have in common.</summary>
    internal static readonly (StatKey Key, float Base, float Min, float Max)[] Fighter =
    [
        (StatKey.Hp, 0, Lowest, Largest),
        (StatKey.Dmg, 0, Lowest, Largest),
        (StatKey.CritDmg, 0, 0, MostCritDmg),
        (StatKey.CritRate, 0, 0, 1),
        (StatKey.SpeedMove, 0, 0, Largest),
        (StatKey.JumpForce, 0, 0, Largest),
        (StatKey.JumpCount, 0, 0, 5),
        (StatKey.FireRate, 0, 0.1f, Largest),
        (StatKey.HeadshotRate, 0, 0, 1),
        (StatKey.DodgeRate, 0, 0, 1),
        (StatKey.BulletPerShot, 1, 1, Largest),
        (StatKey.Revive, 0, 0, Largest),
        (StatKey.Size, 1, 0.25f, Largest),
        (StatKey.HealMul, 1, 0, Largest),
        (StatKey.BulletBackNumber, 0, 0, Largest),
        (StatKey.BulletReflectNumber, 0, 0, Largest),
        (StatKey.AttackSpeed, 0, Lowest, Largest),
        (StatKey.RatePoison, 0, Lowest, Largest),
        (StatKey.ClimbDrag, 0, 0, 50),
        (StatKey.ReduceDmg, 0, 0, 0.9f),
        (StatKey.CoinMul, 1, 0, Largest),
    ];

    /// <summary>A new group with the default values.</summary>
    public static PlayerStat Default => new PlayerStat().With(Fighter).With(Own);
}

/// <summary>The stats of a drone.</summary>
public sealed class DroneStat : StatGroup
{
    /// <summary>
    /// DroneFireRate also has a row in the hero table because Fighter lacks it; editing one row
    /// leaves the other unchanged.
    /// </summary>
    private static readonly (StatKey Key, float Base, float Min, float Max)[] Own =
    [
        (StatKey.Cooldown, 1, 0, float.MaxValue),
        (StatKey.DroneFireRate, 1, 0, float.MaxValue),
    ];

    /// <inheritdoc cref="PlayerStat.Default"/>
    public static DroneStat Default => new DroneStat().With(PlayerStat.Fighter).With(Own);
}

file static class StatRows
{
    /// <summary>
    /// Returns the very group it fills, typed as T, so calls chain and Default needs no cast from
    /// StatGroup.
    /// </summary>
    public static T With<T>(this T group, (StatKey Key, float Base, float Min, float Max)[] rows)
        where T : StatGroup
    {
        foreach ((StatKey key, float start, float min, float max) in rows)
            group.AddStat(key, start, min, max);
        return group;
    }
}
