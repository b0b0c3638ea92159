using System.Diagnostics.CodeAnalysis;
using Game.Core;

namespace Game.Data;

/// <summary>The items that the player owns: one for each record of the save.</summary>
public sealed class EquipmentInventory
{
    private readonly InventorySave save;
    private readonly EquipmentFactory factory = EquipmentFactory.Instance;
    private List<EquippableItem>? items;

    public EquipmentInventory(InventorySave save)
    {
        this.save = save;
        save.OnChangeItem += Follow;
    }

    public static EquipmentInventory Instance => Host.Current.GetOrAdd<EquipmentInventory>();

    /// <summary>In the order of the records. Built at first use.</summary>
    public IReadOnlyList<EquippableItem> AllEquippableItem => Items;

    /// <summary>Changes whenever an item is added or removed, so that lists and counts know when to rebuild.</summary>
    public int Version { get; private set; }

    private List<EquippableItem> Items
    {
        get
        {
            if (items == null)
                CreateAllEquipment();
            return items;
        }
    }

    public EquippableItem? Find(int idSave) => Items.Find(item => item.IdSave == idSave);

    /// <summary>False for previews and borrowed items, for items that were merged away, and for those of a save that was replaced.</summary>
    public bool Owns(EquippableItem item) => Items.Contains(item);

    /// <summary>Creates the item of each record again, because tables or saves may have been replaced.</summary>
    [MemberNotNull(nameof(items))]
    public void CreateAllEquipment()
    {
        items = [.. save.Saves.Where(static record => record.GetEquipment() != null).Select(factory.Create)];
        Version++;
    }

    /// <summary>Creates all items again, and equips those that the player wears.</summary>
    public IEquipmentHandler EquipSaved(IStatGroup stats)
    {
        CreateAllEquipment();
        EquipmentHandler handler = new(stats);
        foreach (EquippableItem item in Items.FindAll(static item => item.EquipmentSave.IsEquipped))
            handler.Equip(item);
        return handler;
    }

    /// <summary>Called with a new record, and with one that is about to be removed.</summary>
    private void Follow(EquipmentSave? record)
    {
        Version++;
        if (items != null && record != null && items.RemoveAll(item => item.EquipmentSave == record) == 0 && record.GetEquipment() != null)
            items.Add(factory.Create(record));
    }
}
