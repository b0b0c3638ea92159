namespace Game.Data;

/// <summary>One hero: the stats at level 0, and how they grow.</summary>
public sealed class HeroEntity
{
    [Column("Id")]
    public EHero TypeHero { get; init; }

    public int Id => (int)TypeHero;

    [Within(1)]
    public float BaseHp { get; init; }

    [Within(1)]
    public float BaseDmg { get; init; }

    /// <summary>The run speed.</summary>
    [Within(0.1)]
    public float BaseSpeed { get; init; }

    /// <summary>A speed for cards and screens to show; the hero moves at <see cref="BaseSpeed"/>.</summary>
    [Within(0.1)]
    public float BaseSpeedMove { get; init; }

    [Within(1)]
    public float BaseDmgCrit { get; init; }

    [Within(0, 1)]
    public float BaseRateCrit { get; init; }

    [Within(0.1)]
    public float BaseJumpForce { get; init; }

    [Within(1)]
    public int BaseJumpCount { get; init; }

    [Column("FragmentUnlock")]
    public int NumberFragmentUnlock { get; init; }

    /// <summary>Added for each level.</summary>
    public float HpGrown { get; init; }

    /// <inheritdoc cref="HpGrown"/>
    public float DmgGrown { get; init; }

    /// <summary>The resource that pays for levels.</summary>
    public EResource StoneResource { get; init; }

    /// <summary>The resource that unlocks the hero and pays for stars.</summary>
    public EResource HeroResource { get; init; }

    public EHeroElement Element { get; init; }

    /// <summary>The level steps; entry 0 leads to level 1.</summary>
    public IReadOnlyList<HeroLevelUpgradeEntity> LevelUpgrades { get; internal set; } = [];

    /// <summary>The star steps; each holds the whole bonus of its star count.</summary>
    public IReadOnlyList<HeroStarUpgradeEntity> StarUpgrades { get; internal set; } = [];

    /// <summary>The bonus of a star count; null for 0. A count beyond the table gets the bonus of the last row.</summary>
    public HeroStarUpgradeEntity? StarOf(int stars) =>
        stars <= 0 || StarUpgrades.Count == 0 ? null : StarUpgrades[Math.Min(stars, StarUpgrades.Count) - 1];

    public void SetBaseStat(IStatGroup? stats)
    {
        if (stats == null)
        {
            Logger.Log("Stat Group not exist");
            return;
        }

        stats.SetBaseValue(StatKey.Hp, BaseHp)
            .SetBaseValue(StatKey.Dmg, BaseDmg)
            .SetBaseValue(StatKey.CritDmg, BaseDmgCrit)
            .SetBaseValue(StatKey.CritRate, BaseRateCrit)
            .SetBaseValue(StatKey.SpeedMove, BaseSpeed)
            .SetBaseValue(StatKey.JumpForce, BaseJumpForce)
            .SetBaseValue(StatKey.JumpCount, BaseJumpCount);
    }
}
