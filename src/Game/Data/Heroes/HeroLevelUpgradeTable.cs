/*
 * Groups level steps by hero and prices each in that hero's stone resource while it is read, so
 * the hero's row must already be there.
 */
namespace Game.Data;

public sealed class HeroLevelUpgradeTable : DataTable<EHero, List<HeroLevelUpgradeEntity>, HeroLevelUpgradeEntity>
{
    public List<HeroLevelUpgradeEntity> GetUpgradesHero(EHero hero) => Require(hero);

    protected override void Add(HeroLevelUpgradeEntity row, TableReader reader)
    {
        HeroEntity hero = reader.Tables.Hero.Get(row.Hero)
            ?? throw new TableException($"{row.Hero} is no hero of the hero table", nameof(row.Hero));
        row.Fragment = new ResourceData(hero.StoneResource, row.StoneValue);
        Group(row.Hero).Add(row);
    }

    protected internal override void Check(TableCheck check)
    {
        // HeroLayers.Milestones reads index 0 as the step to level 1.
        foreach (List<HeroLevelUpgradeEntity> steps in Rows)
            check.RequireRun(steps, step => step.Level, first: 1);
    }
}
