using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Opens the boxes that wait in the save.</summary>
public sealed class EquipmentBoxService(EquipmentBoxTable table, EquipmentTable equipment, WaitingBoxesSave waiting) : Service
{
    public EquipmentBoxEntity? RowOf(EquipmentBoxData box) => table.Get(box.Rarity, box.BoxType);

    /// <summary>The pieces to choose from, with the random ones drawn.</summary>
    public List<EquipmentData> DrawPieces(EquipmentBoxEntity row) =>
        [.. row.EquipmentIds.Select(id => new EquipmentData(id == EquipmentBoxEntity.AnyItem ? Dice.Pick(equipment.Rows).IdNum : id, row.Rarity, level: 0))];

    /// <summary>Exchanges one waiting box for the piece. Null when no such box waits.</summary>
    public List<LootParams>? Claim(EquipmentBoxData box, EquipmentData piece) =>
        waiting.Remove(box.GetParams()) ? Rewards.Grant(new LootParams(ELootType.Equipment, piece)) : null;
}
