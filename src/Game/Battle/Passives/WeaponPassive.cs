using Game.Data;

namespace Game.Battle;

/// <summary>The special effect of a gun.</summary>
public abstract class WeaponPassive : BaseEquipmentPassive
{
    /// <summary>The gun's row, if it has one.</summary>
    public WeaponEntity? WpEntity { get; private set; }

    /// <summary>What its wearer holds right now.</summary>
    public WeaponBase? Weapon => Caster.WeaponHandler?.CurrentWeapon;

    public override void SetEquipment(EquippableItem item)
    {
        WpEntity = DataManager.Base.Weapon.Get(item.Id);
        base.SetEquipment(item);
    }
}
