namespace Game.Data;

/// <summary>Builds the stats with which a hero enters a battle.</summary>
public static class HeroFactory
{
    /// <summary>Table, level, stars and all milestones; the layers of trees and talents come on top.</summary>
    public static IStatGroup GetHeroStat(EHero hero, int level, int star) => GetHeroStatGroup(PlayerStat.Default, hero, level, star);

    /// <summary>The same into a group that is there already.</summary>
    public static IStatGroup GetHeroStatGroup(IStatGroup origin, EHero hero, int level, int star)
    {
        HeroEntity row = DataManager.Base.Hero.GetHero(hero);
        HeroLayers.ApplyLevelAndStar(origin, row, level, star);

        origin.RemoveModifiersFromSource(EStatSource.HeroLevelModifier);
        HeroLayers.AddAll(origin, HeroLayers.Milestones(row, level, forAll: false), EStatSource.HeroLevelModifier);
        HeroLayers.AddAll(origin, SharedMilestones(), EStatSource.HeroLevelModifier);
        foreach (IHeroLayer layer in DataManager.Features.HeroLayers)
            layer.Apply(origin);

        return origin;
    }

    /// <summary>Each hero whom the player owns gives what he has reached.</summary>
    private static IEnumerable<AttributeStatModifier> SharedMilestones() =>
        DataManager.Save.User.GetHeroesUnlocked()
            .SelectMany(save => HeroLayers.Milestones(DataManager.Base.Hero.GetHero(save.Type), save.Level, forAll: true));
}

/// <summary>Something that makes every hero stronger: a skill tree, talents, technology.</summary>
public interface IHeroLayer
{
    /// <summary>Puts its modifiers, under its own source, in place of those that are there.</summary>
    void Apply(IStatGroup stats);
}
