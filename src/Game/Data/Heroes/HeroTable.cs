/*
 * Holds the hero rows and attaches to each its level and star steps. Step rows look up their hero
 * while being added, so the way back from hero to steps is set separately, in Link.
 */
namespace Game.Data;

public sealed class HeroTable : DataTable<EHero, HeroEntity>
{
    public HeroEntity GetHero(EHero hero) => Require(hero);

    protected internal override void Link(TableReader reader)
    {
        foreach (HeroEntity hero in Rows)
        {
            // A hero without steps gets an empty list, which Check then reports.
            hero.LevelUpgrades = reader.Tables.HeroLevelUpgrade.Get(hero.TypeHero) ?? [];
            hero.StarUpgrades = reader.Tables.HeroStarUpgrade.Get(hero.TypeHero) ?? [];
        }
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (EHero hero in EnumCollection.AllHeroes.Where(hero => !Has(hero)))
            check.Report(this, $"{hero} has no row");
        foreach (HeroEntity hero in Rows)
        {
            check.Require(hero, hero.LevelUpgrades.Count > 0, "has no level steps in HeroLevelUpgrade");
            check.Require(hero, hero.StarUpgrades.Count > 0, "has no star steps in HeroStarUpgrade");
        }
    }
}
