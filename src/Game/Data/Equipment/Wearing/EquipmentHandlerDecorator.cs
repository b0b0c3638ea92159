/*
 * Forwards each call to the wrapped handler, so a subclass overrides only what it extends. The
 * worn items and their stats stay with the inner handler.
 */
namespace Game.Data;

/// <summary>Adds something to what another handler does.</summary>
public abstract class EquipmentHandlerDecorator(IEquipmentHandler handler) : IEquipmentHandler
{
    public virtual IReadOnlyList<EquippableItem> Equipments => handler.Equipments;

    /// <summary>
    /// Returns the inner handler's clone without this wrapper; a subclass whose addition should
    /// carry over has to override this.
    /// </summary>
    public virtual IEquipmentHandler Clone(IStatGroup stat) => handler.Clone(stat);

    public virtual void Equip(EquippableItem? item) => handler.Equip(item);

    public virtual void EquipClone(EquippableItem? item) => handler.EquipClone(item);

    public virtual EquippableItem? GetEquipment(EEquipment equipmentType) => handler.GetEquipment(equipmentType);

    public virtual EquippableItem? GetEquipment(string id) => handler.GetEquipment(id);

    public virtual bool HasEquipmentType(EEquipment equipmentType) => handler.HasEquipmentType(equipmentType);

    public virtual void Unequip(EEquipment slot) => handler.Unequip(slot);
}
