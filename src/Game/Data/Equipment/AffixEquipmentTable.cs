namespace Game.Data;

public sealed class AffixEquipmentTable : DataTable<string, AffixEquipmentEntity>
{
    /// <summary>The affixes that an item of that id may carry at that rarity.</summary>
    public IEnumerable<AffixEquipmentEntity> GetFilter(string equipment, ERarity rarity) =>
        Rows.Where(affix => affix.Rarity == rarity && affix.Equipment.Contains(equipment));

    public bool HasAffixEquipment(string equipment) => Rows.Any(affix => affix.Equipment.Contains(equipment));
}
