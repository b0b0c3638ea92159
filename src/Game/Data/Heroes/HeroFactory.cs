namespace Game.Data;

/// <summary>Builds the stats with which a hero enters a battle.</summary>
public static class HeroFactory
{
    /// <summary>Table, level, stars and all milestones; trees, talents and technology come on top.</summary>
    public static IStatGroup GetHeroStat(EHero hero, int level, int star)
    {
        IStatGroup stats = GetHeroStatGroup(PlayerStat.Default, hero, level, star);
        ApplyLayers(stats, isTechnology: true);
        return stats;
    }

    /// <summary>The same into a group that is there already, without technology.</summary>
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

    /// <summary>Each hero whom the player owns gives what he has reached.</summary>
    private static IEnumerable<AttributeStatModifier> SharedMilestones() =>
        DataManager.Save.User.GetHeroesUnlocked()
            .SelectMany(save => HeroLayers.Milestones(DataManager.Base.Hero.GetHero(save.Type), save.Level, forAll: true));
}

/// <summary>Something that makes every hero stronger: a skill tree, talents, technology.</summary>
public interface IHeroLayer
{
    /// <summary>One of <see cref="EStatSource"/>, under which its modifiers stand.</summary>
    string Source { get; }

    /// <summary>Puts its modifiers, under its own source, in place of those that are there.</summary>
    void Apply(IStatGroup stats);
}
