namespace Game.Data;

/// <summary>Builds the stats with which a hero enters a battle.</summary>
public static class HeroFactory
{
    /// <summary>The stats of a hero with levels, stars, milestones, skill tree, talents and technology.</summary>
    public static IStatGroup GetHeroStat(EHero hero, int level, int star)
    {
        IStatGroup stats = GetHeroStatGroup(PlayerStat.Default, hero, level, star);
        ApplyLayers(stats, isTechnology: true);
        return stats;
    }

    /// <summary>Puts the same stats, but without technology, into an existing group.</summary>
    public static IStatGroup GetHeroStatGroup(IStatGroup origin, EHero hero, int level, int star)
    {
        HeroEntity row = DataManager.Base.Hero.GetHero(hero);
        HeroLayers.ApplyLevelAndStar(origin, row, level, star);
        HeroLayers.AddAll(origin, SharedMilestones(), EStatSource.HeroLevelModifier);
        ApplyLayers(origin, isTechnology: false);
        return origin;
    }

    private static void ApplyLayers(IStatGroup stats, bool isTechnology)
    {
        foreach (IHeroLayer layer in DataManager.Features.HeroLayers)
            if (layer.Source == EStatSource.TechSkillTalent == isTechnology)
                layer.Apply(stats);
    }

    /// <summary>The milestones of the player's heroes that strengthen every hero.</summary>
    private static IEnumerable<AttributeStatModifier> SharedMilestones() =>
        DataManager.Save.User.GetHeroesUnlocked()
            .SelectMany(save => HeroLayers.Milestones(DataManager.Base.Hero.GetHero(save.Type), save.Level, forAll: true));
}

/// <summary>Something that makes every hero stronger: a skill tree, talents, technology.</summary>
public interface IHeroLayer
{
    /// <summary>The source of its modifiers, one of <see cref="EStatSource"/>.</summary>
    string Source { get; }

    /// <summary>Replaces the modifiers that it has in a group.</summary>
    void Apply(IStatGroup stats);
}
