namespace Game.Data;

/// <summary>What one hero wears: one item in each slot, all applied to one group of stats.</summary>
public interface IEquipmentHandler
{
    /// <summary>The worn items, in the order in which they were put on.</summary>
    IReadOnlyList<EquippableItem> Equipments { get; }

    /// <summary>A handler that applies copies of the same items to other stats.</summary>
    IEquipmentHandler Clone(IStatGroup stat);

    /// <summary>Puts on an item that the player owns: saved and announced.</summary>
    void Equip(EquippableItem? item);

    /// <summary>Puts on a borrowed item. The save keeps what the player wears in that slot.</summary>
    void EquipClone(EquippableItem? item);

    EquippableItem? GetEquipment(EEquipment equipmentType);

    EquippableItem? GetEquipment(string id);

    bool HasEquipmentType(EEquipment equipmentType);

    void Unequip(EEquipment slot);
}
