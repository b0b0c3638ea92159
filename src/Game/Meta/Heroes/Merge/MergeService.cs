using System.Runtime.InteropServices;
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Turns three equal items into one of the next rarity. It costs nothing.</summary>
public sealed class MergeService(LoadoutService loadout, InventorySave inventory) : Service
{
    /// <summary>How many items a merge takes besides the main one.</summary>
    public const int Materials = 2;

    private readonly Dictionary<(EquipmentEntity Row, ERarity Rarity), int> counts = [];
    private int? countedVersion;
    private bool hasAnyMerge;

    /// <summary>Whether the player has enough items like this one for a merge.</summary>
    public bool CanMerge(EquippableItem item)
    {
        Count();
        return counts.GetValueOrDefault((item.EquipmentEntity, item.EquipmentRarity)) > Materials;
    }

    public bool HasAnyMerge()
    {
        Count();
        return hasAnyMerge;
    }

    /// <summary>What a merge of these items would give. The preview is not added to the inventory or equipped.</summary>
    public static EquippableItem Preview(IReadOnlyList<EquippableItem> items) =>
        EquipmentFactory.Instance.CreateEquipment(items[0].Id, items.Max(static item => item.ItemLevel), items[0].EquipmentRarity + 1);

    /// <summary>Replaces the items by the new one in one step. It has their highest level, and is worn if one of them was.</summary>
    /// <returns>Null, with nothing changed, unless they are three different, equal items of the player below the highest rarity.</returns>
    public EquippableItem? Merge(IReadOnlyList<EquippableItem> items)
    {
        if (items.Count != Materials + 1 || items.Distinct().Count() != items.Count || items[0].EquipmentRarity >= ERarity.Ultimate
            || !items.All(item => loadout.Inventory.Owns(item) && item.EquipmentSave.IsReadyMerge(items[0].EquipmentSave)))
            return null;

        EquippableItem preview = Preview(items);
        EquipmentSave record = inventory.AddEquipment(preview.Id, preview.EquipmentRarity, preview.ItemLevel);
        EquippableItem merged = loadout.Inventory.Find(record.IdSave)!;
        if (items.Any(static item => item.IsEquipped))
            loadout.Worn.Equip(merged);
        foreach (EquippableItem item in items)
            inventory.RemoveItem(item.IdSave);

        Messenger.Broadcast(EventKey.UpdateBag);
        return merged;
    }

    /// <summary>Counts equal items in one pass, and only after the inventory has changed.</summary>
    private void Count()
    {
        EquipmentInventory all = loadout.Inventory;
        if (countedVersion == all.Version)
            return;

        (countedVersion, hasAnyMerge) = (all.Version, false);
        counts.Clear();
        foreach (EquippableItem item in all.AllEquippableItem)
        {
            if (item.EquipmentRarity < ERarity.Ultimate)
                hasAnyMerge |= ++CollectionsMarshal.GetValueRefOrAddDefault(counts, (item.EquipmentEntity, item.EquipmentRarity), out _) > Materials;
        }
    }
}
