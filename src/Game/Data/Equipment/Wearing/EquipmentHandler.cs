/*
 * Keeps the worn items, at most one for each slot, and applies their stats to one stat group.
 * Equip and Unequip are for the player's own items: they also update the save record and broadcast
 * the change. EquipClone changes only the list and the stats. Both ways end in PutOn and TakeOff,
 * which keep the list and the stats in step.
 */
namespace Game.Data;

public sealed class EquipmentHandler(IStatGroup stat) : IEquipmentHandler
{
    private readonly List<EquippableItem> equipments = [];

    public IReadOnlyList<EquippableItem> Equipments => equipments;

    /// <summary>
    /// The clone wears new items with records of their own, so its stats and theirs are separate
    /// from this handler's.
    /// </summary>
    public IEquipmentHandler Clone(IStatGroup stat)
    {
        EquipmentHandler clone = new(stat);
        foreach (EquippableItem item in equipments)
            clone.EquipClone(EquipmentFactory.Instance.CloneShallow(item));
        return clone;
    }

    public void Equip(EquippableItem? item)
    {
        if (item == null)
        {
            Logger.LogWarning("Equip null Item");
            return;
        }

        // Empties the slot first. Putting on an item that is already worn thus takes it off and on
        // again, and its stats do not count twice.
        Unequip(item.EquipmentType);
        item.IsEquipped = true;
        // Skips the record if it is already marked as worn, as for items created from a save.
        if (!item.EquipmentSave.IsEquipped)
            item.EquipmentSave.Equip();
        PutOn(item);
        Messenger.Broadcast(EventKey.EquipItem, item.EquipmentType, item);
    }

    /// <summary>
    /// Replaces the item in the slot without touching IsEquipped or the record, and without a
    /// broadcast.
    /// </summary>
    public void EquipClone(EquippableItem? item)
    {
        if (item == null)
        {
            Logger.LogWarning("Equip null Item");
            return;
        }

        if (GetEquipment(item.EquipmentType) is { } worn)
            TakeOff(worn);
        PutOn(item);
    }

    public void Unequip(EEquipment slot)
    {
        if (GetEquipment(slot) is not { } item)
            return;

        item.IsEquipped = false;
        if (item.EquipmentSave.IsEquipped)
            item.EquipmentSave.UnEquip();
        TakeOff(item);
        // Sent after the item is off, so listeners find the slot empty. A swap through Equip sends
        // this before EquipItem.
        Messenger.Broadcast(EventKey.UnEquipItem, slot);
    }

    public EquippableItem? GetEquipment(EEquipment equipmentType)
    {
        // A loop, because screens ask in every frame and a lambda would allocate.
        foreach (EquippableItem item in equipments)
            if (item.EquipmentType == equipmentType)
                return item;
        return null;
    }

    public EquippableItem? GetEquipment(string id) => equipments.Find(item => item.Id == id);

    public bool HasEquipmentType(EEquipment equipmentType) => GetEquipment(equipmentType) != null;

    private void PutOn(EquippableItem item)
    {
        equipments.Add(item);
        item.OnEquip(stat);
    }

    private void TakeOff(EquippableItem item)
    {
        equipments.Remove(item);
        item.OnUnequip();
    }
}
