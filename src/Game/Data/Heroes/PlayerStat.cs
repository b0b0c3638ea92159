namespace Game.Data;

/// <summary>The stats of a hero, with all that anything may change about him.</summary>
public sealed class PlayerStat : StatGroup
{
    private const float LOWEST = float.MinValue;
    private const float LARGEST = float.MaxValue;

    private static readonly (StatKey Key, float Base, float Min, float Max)[] Own =
    [
        (StatKey.LifestealMul, 0, 0, LARGEST),
        (StatKey.DmgIncreaseBoss, 0, 0, LARGEST),
        (StatKey.DmgIncreaseMeleeEnemy, 0, 0, LARGEST),
        (StatKey.DmgIncreaseRangeEnemy, 0, 0, LARGEST),
        (StatKey.IncreaseAllResourceIdle, 0, 0, LARGEST),
        (StatKey.QuagmireMul, 1, 0, LARGEST),
        (StatKey.ResourceIdleTime, 0, LOWEST, LARGEST),
        (StatKey.HoekReduceTime, 0, 0, 0.9f),
        (StatKey.HoekStorage, 50, LOWEST, LARGEST),
        (StatKey.ResearchReduceTime, 0, 0, 0.9f),
        (StatKey.DroneFireRate, 1, 0, LARGEST),
        (StatKey.DroneDmg, 0, 0, LARGEST),
    ];

    /// <summary>What heroes and drones have in common.</summary>
    internal static readonly (StatKey Key, float Base, float Min, float Max)[] Fighter =
    [
        (StatKey.Hp, 0, LOWEST, LARGEST),
        (StatKey.Dmg, 0, LOWEST, LARGEST),
        (StatKey.CritDmg, 0, 0, LARGEST),
        (StatKey.CritRate, 0, 0, 1),
        (StatKey.SpeedMove, 0, 0, LARGEST),
        (StatKey.JumpForce, 0, 0, LARGEST),
        (StatKey.JumpCount, 0, 0, 5),
        (StatKey.FireRate, 0, 0.1f, LARGEST),
        (StatKey.HeadshotRate, 0, 0, 1),
        (StatKey.DodgeRate, 0, 0, 1),
        (StatKey.BulletPerShot, 1, 1, LARGEST),
        (StatKey.Revive, 0, 0, LARGEST),
        (StatKey.Size, 1, 0.25f, LARGEST),
        (StatKey.HealMul, 1, 0, LARGEST),
        (StatKey.BulletBackNumber, 0, 0, LARGEST),
        (StatKey.BulletReflectNumber, 0, 0, LARGEST),
        (StatKey.AttackSpeed, 0, LOWEST, LARGEST),
        (StatKey.RatePoison, 0, LOWEST, LARGEST),
        (StatKey.ClimbDrag, 0, 0, 50),
        (StatKey.ReduceDmg, 0, 0, 0.9f),
        (StatKey.CoinMul, 1, 0, LARGEST),
    ];

    /// <summary>A new group each time.</summary>
    public static PlayerStat Default => new PlayerStat().With(Fighter).With(Own);
}

/// <summary>The stats of a drone.</summary>
public sealed class DroneStat : StatGroup
{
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
    public static T With<T>(this T group, (StatKey Key, float Base, float Min, float Max)[] rows)
        where T : StatGroup
    {
        foreach ((StatKey key, float start, float min, float max) in rows)
            group.AddStat(key, start, min, max);
        return group;
    }
}
