using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The rules of the limited bundles: when they are offered, and which one the player needs most.</summary>
public sealed class BundleLimitedOfferService(
    BundleLimitedOfferTable table, BundleLimitedSaves save, FlashSaleSaves sales, GeneralSave general, InventorySave inventory) : Service
{
    private const int DaysUntilOffered = 2;

    public bool IsUnlockable => sales.GetSave(EFlashSale.StarterPack) is { IsClaimed: true } || general.CalculateDayFromLogin() >= DaysUntilOffered;

    public bool IsBoughtAll
    {
        get
        {
            foreach (int id in table.Dictionary.Keys)
            {
                if (!IsBought(id))
                    return false;
            }

            return true;
        }
    }

    public bool IsBought(int id) => save.Saves.ContainsKey(id);

    /// <summary>The bundle of the first slot without an equipped Epic item; when all have one, the last that is not bought.</summary>
    public int GetCurrentPackNeed()
    {
        int need = 0;
        foreach (BundleLimitedOfferEntity bundle in BundleLimitedOfferTable.SlotsByNeed.Select(table.Get).OfType<BundleLimitedOfferEntity>())
        {
            if (!inventory.HasEquipment(ERarity.Epic, bundle.Tag, isEquip: true))
                return bundle.Id;
            if (!IsBought(bundle.Id))
                need = bundle.Id;
        }

        return need;
    }

    public List<LootParams> Grant(BundleLimitedOfferEntity bundle)
    {
        save.Bought(bundle.Id);
        return Rewards.Grant(bundle.Rewards);
    }
}
