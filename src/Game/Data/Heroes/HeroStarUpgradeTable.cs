/*
 * Groups star steps by hero and sets each price in the resource named by the hero's row, which
 * must already be there.
 */
namespace Game.Data;

public sealed class HeroStarUpgradeTable : DataTable<EHero, List<HeroStarUpgradeEntity>, HeroStarUpgradeEntity>
{
    public List<HeroStarUpgradeEntity> GetUpgradesHero(EHero hero) => Require(hero);

    protected override void Add(HeroStarUpgradeEntity row, TableReader reader)
    {
        HeroEntity hero = reader.Tables.Hero.Get(row.Hero)
            ?? throw new TableException($"{row.Hero} is no hero of the hero table", nameof(row.Hero));
        row.HeroFragment = new ResourceData(hero.HeroResource, row.Fragment);
        Group(row.Hero).Add(row);
    }

    protected internal override void Check(TableCheck check)
    {
        // HeroEntity.StarOf takes the bonus for 3 stars from index 2, so position must follow star
        // count.
        foreach (List<HeroStarUpgradeEntity> steps in Rows)
            check.RequireRun(steps, step => step.Star, first: 1);
    }
}
