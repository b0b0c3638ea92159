using Game.Data;

namespace Game.Battle;

/// <summary>The special effect of a gun.</summary>
public abstract class WeaponPassive : BaseEquipmentPassive
{
    /// <summary>The gun's row, if there is one.</summary>
    public WeaponEntity? WpEntity { get; private set; }

    /// <summary>The weapon that the wearer currently holds.</summary>
    public WeaponBase? Weapon => Caster.WeaponHandler?.CurrentWeapon;

    public override void SetEquipment(EquippableItem item)
    {
        WpEntity = DataManager.Base.Weapon.Get(item.Id);
        base.SetEquipment(item);
    }
}
