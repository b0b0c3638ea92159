/*
 * Finds a box's choices by rarity and kind, and guards them in two stages. Add judges a single row
 * while it is read and throws, whereas Check goes through the rows together, with their texts and
 * slots, and through the loot that names a box.
 */
using Game.Data;

namespace Game.Meta;

/// <summary>The choices of all boxes. A row that cannot be shown is reported and left out.</summary>
public sealed class EquipmentBoxTable : DataTable<int, EquipmentBoxEntity>
{
    /// <summary>As many as the box's screen has places.</summary>
    public const int MostPieces = 12;

    public EquipmentBoxEntity? Get(ERarity rarity, EEquipmentBoxType kind) => Rows.FirstOrDefault(box => box.Rarity == rarity && box.BoxType == kind);

    internal override void Add(object row, TableReader reader)
    {
        List<int> ids = ((EquipmentBoxEntity)row).EquipmentIds;
        // A list of 0 or 13 ids is refused; 1 and 12 still pass.
        if (ids.Count is 0 or > MostPieces)
            throw new TableException($"a box offers 1 to {MostPieces} pieces", "Ids");
        // Throws at the first unknown id, so further ones in the row are not named.
        foreach (int id in ids.Where(id => id != EquipmentBoxEntity.AnyItem && reader.Tables.Equipment.GetEntity(id) == null))
            throw new TableException($"no equipment has the number {id}", "Ids");
        base.Add(row, reader);
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (EquipmentBoxEntity box in Rows)
        {
            check.RequireContent(box, nameof(box.BoxType), ContentKind.Text, box.NameKey);
            check.RequireContent(box, nameof(box.BoxType), ContentKind.Text, box.DescriptionKey);
            // An id without equipment gives null, which equals no slot, so it fails here for a box
            // that is not random.
            check.Require(box, box.IsRandom || box.EquipmentIds.TrueForAll(id => check.Tables.Equipment.GetEntity(id)?.Type == box.Equipment), $"a piece is no {box.Equipment}");
        }

        foreach ((object row, string column, LootParams loot) in check.AllLoot())
        {
            if (loot.Data is EquipmentBoxData box && Get(box.Rarity, box.BoxType) == null)
                check.Report(row, column, $"EquipmentBox has no row for {box.Rarity} {box.BoxType}");
        }
    }
}
