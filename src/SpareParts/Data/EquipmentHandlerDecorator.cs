namespace Game.Data;

/// <summary>Adds something to what another handler does.</summary>
public abstract class EquipmentHandlerDecorator(IEquipmentHandler eqHandler) : IEquipmentHandler
{
    public virtual IReadOnlyList<EquippableItem> Equipments => eqHandler.Equipments;

    public virtual IEquipmentHandler Clone(IStatGroup stat) => eqHandler.Clone(stat);

    public virtual void Equip(EquippableItem? item) => eqHandler.Equip(item);

    public virtual void EquipClone(EquippableItem? item) => eqHandler.EquipClone(item);

    public virtual EquippableItem? GetEquipment(EEquipment equipmentType) => eqHandler.GetEquipment(equipmentType);

    public virtual EquippableItem? GetEquipment(string id) => eqHandler.GetEquipment(id);

    public virtual bool HasEquipmentType(EEquipment equipmentType) => eqHandler.HasEquipmentType(equipmentType);

    public virtual void Unequip(EEquipment slot) => eqHandler.Unequip(slot);
}
