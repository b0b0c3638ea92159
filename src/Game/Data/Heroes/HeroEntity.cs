namespace Game.Data;

/// <summary>One hero: what he can do at level 0, and how he grows.</summary>
public sealed class HeroEntity
{
    [Column("Id")]
    public EHero TypeHero { get; init; }

    public int Id => (int)TypeHero;
    public float BaseHp { get; init; }
    public float BaseDmg { get; init; }

    /// <summary>How fast he runs.</summary>
    public float BaseSpeed { get; init; }

    /// <summary>His speed as cards and screens may name it; <see cref="BaseSpeed"/> is what moves him.</summary>
    public float BaseSpeedMove { get; init; }

    public float BaseDmgCrit { get; init; }
    public float BaseRateCrit { get; init; }
    public float BaseJumpForce { get; init; }
    public int BaseJumpCount { get; init; }

    [Column("FragmentUnlock")]
    public int NumberFragmentUnlock { get; init; }

    /// <summary>Added for each level.</summary>
    public float HpGrown { get; init; }

    /// <inheritdoc cref="HpGrown"/>
    public float DmgGrown { get; init; }

    /// <summary>Pays his levels.</summary>
    public EResource StoneResource { get; init; }

    /// <summary>Unlocks him and pays his stars.</summary>
    public EResource HeroResource { get; init; }

    public EHeroElement Element { get; init; }

    /// <summary>His level steps; entry 0 leads to level 1.</summary>
    public IReadOnlyList<HeroLevelUpgradeEntity> LevelUpgrades { get; internal set; } = [];

    /// <summary>His star steps; each holds the whole bonus of its star.</summary>
    public IReadOnlyList<HeroStarUpgradeEntity> StarUpgrades { get; internal set; } = [];

    /// <summary>The bonus of so many stars. A save may know more stars than the table: these count as the last row.</summary>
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
