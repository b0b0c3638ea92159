using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Puts the player's items on and takes them off. A gun is always worn.</summary>
public sealed class LoadoutService(PlayerContext player, GunTrialSaves trials) : Service
{
    private static readonly EEquipment[] Slots = Enum.GetValues<EEquipment>();

    private readonly EquippableItem?[] strongest = new EquippableItem?[Slots.Length];

    public IEquipmentHandler Worn => player.PlayerData.EquipmentHandler!;

    /// <summary>The inventory whose items <see cref="Worn"/> refers to.</summary>
    public EquipmentInventory Inventory
    {
        get
        {
            // Building the player's data recreates the items, so it has to come first.
            _ = player.PlayerData;
            return EquipmentInventory.Instance;
        }
    }

    /// <summary>False for an item that is worn already or is not the player's.</summary>
    public bool Equip(EquippableItem item)
    {
        if (item.IsEquipped || !Inventory.Owns(item))
            return false;

        Worn.Equip(item);
        trials.SetPickWeapon(item);
        return true;
    }

    /// <summary>False for the gun, which can only be replaced, and for an item that is not worn.</summary>
    public bool Unequip(EquippableItem item)
    {
        if (item.EquipmentType == EEquipment.MainWeapon || Worn.GetEquipment(item.EquipmentType) != item)
            return false;

        Worn.Unequip(item.EquipmentType);
        return true;
    }

    /// <summary>Whether the item could be put on without replacing one of a higher main value.</summary>
    public bool LosesNothingBy(EquippableItem item) =>
        !item.IsEquipped && !(Worn.GetEquipment(item.EquipmentType)?.BaseStatValue > item.BaseStatValue);

    /// <summary>Whether <see cref="QuickEquip"/> would change anything.</summary>
    public bool HasStrongerItem() => Array.Exists(FindStrongest(), static item => item is { IsEquipped: false });

    /// <summary>Puts on the item with the highest main value in each slot. Among equals the worn one stays, else the oldest wins.</summary>
    public void QuickEquip()
    {
        // A copy: listeners of the equip events may ask for the strongest items again.
        foreach (EquippableItem item in FindStrongest().OfType<EquippableItem>().ToArray())
            Equip(item);
        Messenger.Broadcast(EventKey.QuickEquip);
    }

    private EquippableItem?[] FindStrongest()
    {
        Array.Clear(strongest);
        IReadOnlyList<EquippableItem> worn = Worn.Equipments;
        for (int i = 0; i < worn.Count; i++)
            strongest[(int)worn[i].EquipmentType] = worn[i];

        IReadOnlyList<EquippableItem> items = Inventory.AllEquippableItem;
        for (int i = 0; i < items.Count; i++)
        {
            ref EquippableItem? best = ref strongest[(int)items[i].EquipmentType];
            if (best == null || items[i].BaseStatValue > best.BaseStatValue)
                best = items[i];
        }

        return strongest;
    }
}
