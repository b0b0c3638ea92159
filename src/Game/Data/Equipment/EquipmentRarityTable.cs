/*
 * Holds a row for each rarity, which gives the level cap and main-stat bonuses; the check reports
 * a rarity without one.
 */
namespace Game.Data;

public sealed class EquipmentRarityTable : DataTable<ERarity, RarityEquipmentEntity>
{
    public RarityEquipmentEntity GetLevel(ERarity rarity) => Require(rarity);

    protected internal override void Check(TableCheck check)
    {
        foreach (ERarity rarity in Enum.GetValues<ERarity>().Where(rarity => !Has(rarity)))
            check.Report(this, $"{rarity} has no row");
    }
}
