using Game.Core;

namespace Game.Data;

/// <summary>The items that the player owns, as they can be worn and raised: one for each record of his save.</summary>
public sealed class EquipmentInventory
{
    private readonly List<EquippableItem> equippableItems = [];
    private readonly InventorySave save;
    private readonly EquipmentFactory factory;

    public EquipmentInventory(InventorySave save)
    {
        this.save = save;
        factory = EquipmentFactory.Instance;
        save.OnChangeItem += Follow;
        CreateAllEquipment();
    }

    public static EquipmentInventory Instance => Host.Current.GetOrAdd<EquipmentInventory>();

    /// <summary>In the order of the records.</summary>
    public IReadOnlyList<EquippableItem> AllEquippableItem => equippableItems;

    public EquippableItem? Find(int idSave) => equippableItems.Find(item => item.IdSave == idSave);

    /// <summary>Rebuilds all items after tables or saves were replaced.</summary>
    public void CreateAllEquipment()
    {
        equippableItems.Clear();
        foreach (EquipmentSave record in save.Saves)
            Add(record);
    }

    /// <summary>Puts on all that the player wears.</summary>
    public IEquipmentHandler Dress(IStatGroup stats)
    {
        CreateAllEquipment();
        EquipmentHandler handler = new(stats);
        foreach (EquippableItem item in equippableItems.Where(item => item.EquipmentSave.IsEquiped).ToArray())
            handler.Equip(item);
        return handler;
    }

    /// <summary>A record is new, or about to go.</summary>
    private void Follow(EquipmentSave? record)
    {
        if (record != null && equippableItems.RemoveAll(item => item.EquipmentSave == record) == 0)
            Add(record);
    }

    private void Add(EquipmentSave record)
    {
        if (record.GetEquipment() != null)
            equippableItems.Add(factory.Create(record));
    }
}
