namespace Game.Data;

/// <summary>Adds something to what another handler does.</summary>
public abstract class EquipmentHandlerDecorator(IEquipmentHandler handler) : IEquipmentHandler
{
    public virtual IReadOnlyList<EquipableItem> Equipments => handler.Equipments;

    public virtual IEquipmentHandler Clone(IStatGroup stat) => handler.Clone(stat);

    public virtual void Equip(EquipableItem? item) => handler.Equip(item);

    public virtual void EquipClone(EquipableItem? item) => handler.EquipClone(item);

    public virtual EquipableItem? GetEquipment(EEquipment equipmentType) => handler.GetEquipment(equipmentType);

    public virtual EquipableItem? GetEquipment(string id) => handler.GetEquipment(id);

    public virtual bool HasEquipmentType(EEquipment equipmentType) => handler.HasEquipmentType(equipmentType);

    public virtual void Unequip(EEquipment slot) => handler.Unequip(slot);
}
