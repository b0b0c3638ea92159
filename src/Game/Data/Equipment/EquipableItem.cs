namespace Game.Data;

/// <summary>An item that can be worn, with all that it gives.</summary>
public class EquipableItem(EquipmentSave save)
{
    public EquipmentSave Save { get; } = save;

    /// <summary>Its row in the equipment table.</summary>
    public string Id => Save.Id;
}
