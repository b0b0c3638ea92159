using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Enhances and resets the player's items. Each action checks, pays, gives and saves in one call, or changes nothing.</summary>
public sealed class BlacksmithService(LoadoutService loadout, ResourcesSave wallet, BlackSmithUpgradeTable blackSmithDb) : Service
{
    internal ValueConfigSearch CostDown { get; set; } = new("[Equipment_Reverse_Down]Cost");

    /// <summary>Null when the configuration has no valid price, so that nothing can be reset.</summary>
    public ResourceData? CostResourceDown
    {
        get
        {
            try
            {
                return new LootParams(CostDown.StringValue).Data is ResourceData { Value: >= 0 } price ? price : null;
            }
            catch (FormatException)
            {
                return null;
            }
        }
    }

    private static EquipmentFactory Factory => EquipmentFactory.Instance;

    /// <summary>The row that prices the item's next level; null at the highest level of its rarity.</summary>
    public BlackSmithUpgradeEntity? NextStep(EquippableItem item) =>
        Factory.CanEnhance(item) ? blackSmithDb.GetResourceUpgradeEntity(item.EquipmentType, item.ItemLevel + 1) : null;

    /// <summary>The gold and the material of the next level; empty at the highest level.</summary>
    public ResourceData[] EnhancePrice(EquippableItem item) => NextStep(item) is { } step ? [step.GoldCost, step.MaterialCost] : [];

    /// <summary>Whether its rarity allows another level and the wallet pays it.</summary>
    public bool CanEnhanceNow(EquippableItem item) => Factory.CanEnhance(item) && Factory.CheckEnhance(item) == EEnhanceResult.Success;

    public bool CanEnhanceWornItem()
    {
        IReadOnlyList<EquippableItem> worn = loadout.Worn.Equipments;
        for (int i = 0; i < worn.Count; i++)
        {
            if (CanEnhanceNow(worn[i]))
                return true;
        }

        return false;
    }

    /// <summary>Buys the next level of one of the player's items.</summary>
    public bool Enhance(EquippableItem item)
    {
        if (!loadout.Inventory.Owns(item) || !CanEnhanceNow(item) || !wallet.TryPay(EnhancePrice(item)))
            return false;

        item.Enhance();
        Factory.ApplyLevelItem(item, item.ItemLevel);
        Messenger.Broadcast(EventKey.EnhanceSuccess, item);
        Messenger.Broadcast(EventKey.Action_UpgradeEquipment);
        return true;
    }

    /// <summary>All that the item's levels have cost: gold first, then the materials.</summary>
    public ResourceData[] RefundOf(EquippableItem item)
    {
        ResourceUpgradeEquipment paid = blackSmithDb.GetResourceToLevel(item.EquipmentType, item.ItemLevel);
        return [.. paid.Materials.Prepend(paid.Currency).Where(static amount => amount.Value > 0)];
    }

    /// <summary>Takes an enhanced item back to level 0 for the <see cref="CostResourceDown"/>.</summary>
    /// <returns>The refund, which is credited already; null when nothing was changed.</returns>
    public List<LootParams>? Reverse(EquippableItem item)
    {
        if (item.ItemLevel <= 0 || !loadout.Inventory.Owns(item) || CostResourceDown is not { } price)
            return null;

        ResourceData[] refund = RefundOf(item);
        if (!wallet.TryPay(price))
            return null;

        item.EquipmentSave.Revert();
        Factory.ReverseEquipment(item);
        List<LootParams> credited = Rewards.Refund(refund);
        Messenger.Broadcast(EventKey.ReverseEquipment, item.EquipmentSave);
        return credited;
    }
}
