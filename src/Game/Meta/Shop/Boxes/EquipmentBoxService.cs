using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Opens the boxes that wait in the save.</summary>
public sealed class EquipmentBoxService(EquipmentBoxTable table, EquipmentTable equipment, WaitingBoxesSave waiting) : Service
{
    public EquipmentBoxEntity? RowOf(EquipmentBoxData box) => table.Get(box.Rarity, box.BoxType);

    /// <summary>The pieces to choose from. Random ones are drawn once for each box, so that a restart offers the same again.</summary>
    public List<EquipmentData> PiecesOf(EquipmentBoxData box, EquipmentBoxEntity row)
    {
        List<int>? ids = row.EquipmentIds;
        if (ids.Contains(EquipmentBoxEntity.AnyItem)
            && (!waiting.Drawn.TryGetValue(box.GetParams(), out ids) || ids.Count != row.EquipmentIds.Count || ids.Exists(id => equipment.GetEntity(id) == null)))
        {
            waiting.Drawn[box.GetParams()] = ids = Draw(row);
            waiting.Save();
        }

        return [.. ids.Select(id => new EquipmentData(id, row.Rarity, level: 0))];
    }

    /// <summary>Exchanges one waiting box for the piece. Null when no such box waits.</summary>
    public List<LootParams>? Claim(EquipmentBoxData box, EquipmentData piece) =>
        waiting.Remove(box.GetParams()) ? Rewards.Grant(new LootParams(ELootType.Equipment, piece)) : null;

    /// <summary>Replaces the random pieces by items that are all different.</summary>
    private List<int> Draw(EquipmentBoxEntity row)
    {
        List<int> others = [.. equipment.Rows.Select(static item => item.IdNum).Except(row.EquipmentIds)];
        Dice.Shuffle(others);
        int next = 0;
        return [.. row.EquipmentIds.Select(id => id == EquipmentBoxEntity.AnyItem ? others[next++] : id)];
    }
}
