/*
 * Links each gun to the item with the same id as it is added, so the equipment rows have to be
 * loaded first.
 */
namespace Game.Data;

public sealed class WeaponTable : DataTable<string, WeaponEntity>
{
    internal override void Add(object row, TableReader reader)
    {
        var weapon = (WeaponEntity)row;
        weapon.EquipmentEntity = reader.Tables.Equipment.Get(weapon.Id)
            ?? throw new TableException($"{weapon.Id} is no item of the equipment table", nameof(weapon.Id));
        base.Add(row, reader);
    }
}
