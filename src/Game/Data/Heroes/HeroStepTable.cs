/*
 * Gathers upgrade steps into one list per hero, prices each step from the hero's row and checks
 * the numbering. The sealed tables supply only the delegates that tell a row's hero, its step
 * number and how its price is set.
 */
namespace Game.Data;

/// <summary>Upgrade steps in one list for each hero, paid in the hero's own resource.</summary>
public abstract class HeroStepTable<TStep>(Func<TStep, EHero> heroOf, Func<TStep, int> numberOf, Action<TStep, HeroEntity> setPrice)
    : DataTable<EHero, List<TStep>, TStep>
    where TStep : class
{
    public List<TStep> GetUpgradesHero(EHero hero) => Require(hero);

    protected override void Add(TStep row, TableReader reader)
    {
        // The price needs the hero's resource, so a step whose hero has no row stops here with an
        // exception, before it joins a list.
        HeroEntity hero = reader.Tables.Hero.Get(heroOf(row)) ?? throw new TableException($"{heroOf(row)} is no hero of the hero table", "Hero");
        setPrice(row, hero);
        Group(heroOf(row)).Add(row);
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (List<TStep> steps in Rows)
            check.RequireRun(steps, numberOf, first: 1);
    }
}

public sealed class HeroLevelUpgradeTable() : HeroStepTable<HeroLevelUpgradeEntity>(
    static row => row.Hero, static row => row.Level, static (row, hero) => row.Fragment = new ResourceData(hero.StoneResource, row.StoneValue));

public sealed class HeroStarUpgradeTable() : HeroStepTable<HeroStarUpgradeEntity>(
    static row => row.Hero, static row => row.Star, static (row, hero) => row.HeroFragment = new ResourceData(hero.HeroResource, row.Fragment));
