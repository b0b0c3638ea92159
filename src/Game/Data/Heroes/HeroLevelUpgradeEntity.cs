namespace Game.Data;

/// <summary>One level step of a hero: its price, and at some levels a bonus.</summary>
public sealed class HeroLevelUpgradeEntity
{
    public EHero Hero { get; init; }

    /// <summary>The level that the step reaches.</summary>
    public int Level { get; init; }

    [Within(1)]
    public int StoneValue { get; init; }

    public EResource CostType { get; init; }

    [Within(1)]
    public int CostValue { get; init; }

    /// <summary>Returns a copy: rows are shared by all battles, but a modifier belongs to the stat that holds it.</summary>
    public AttributeStatModifier? Reward
    {
        get => field?.Clone();
        init;
    }

    /// <summary>The bonus goes to every hero, not only to this one.</summary>
    public bool IsUseForAllHero { get; init; }

    public bool Milestone => Reward != null;

    /// <summary>The first half of the price, in the hero's own stones.</summary>
    public ResourceData Fragment { get; internal set; } = new();

    /// <summary>The second half.</summary>
    public ResourceData Cost => new(CostType, CostValue);
}
