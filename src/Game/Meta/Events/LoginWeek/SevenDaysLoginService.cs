using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The rules of the login week: the day's reward, the free gift, and which pack of bundles to show.</summary>
public sealed class SevenDaysLoginService(SevenDaysLoginTable loginTable, SevenDaysLoginBundleTable loginBundleTable, SevenDaysLoginSaves save, InventorySave inventory) : Service
{
    private readonly ValueConfigSearch gift = new("[SevenDaysLogin]Login_Gem_Collect", "Resource;Gem;50");

    public int CurrentEvent => save.Week;

    public int CurrentDay => save.CurrentDay;

    public bool IsWeek2OrMore => save.IsActiveSpecialEvent;

    /// <summary>The days of the current week.</summary>
    public IReadOnlyList<SevenDaysLoginEntity> RewardSeason => loginTable.Get(CurrentEvent)?.RewardDays ?? [];

    public bool CanClaim => !save.IsClaimDay;

    public LootParams RewardBundleLogin => new(gift.StringValue);

    public bool IsClaimedBundleLogin => save.IsClaimBundleLogin;

    public bool IsBoughtAll => loginBundleTable.Bundles.All(IsBought);

    public EPrizeState StateOf(int day) => day > CurrentDay ? EPrizeState.Ahead : day == CurrentDay && CanClaim ? EPrizeState.Ready : EPrizeState.Claimed;

    /// <summary>Null unless it is the day that is waiting.</summary>
    public List<LootParams>? Claim(SevenDaysLoginEntity day)
    {
        if (day.EventId != CurrentEvent || StateOf(day.Id) != EPrizeState.Ready)
            return null;

        save.IsClaimDay = true;
        save.Save();
        return Rewards.Grant(day.Reward);
    }

    /// <summary>Null when today's gift was taken.</summary>
    public List<LootParams>? ClaimBundleLogin()
    {
        if (IsClaimedBundleLogin)
            return null;

        save.IsClaimBundleLogin = true;
        save.Save();
        return Rewards.Grant(RewardBundleLogin);
    }

    public bool IsBought(SevenDaysLoginBundleEntity bundle) => save.IsBought(bundle.EventId, bundle.Id);

    public List<LootParams> Grant(SevenDaysLoginBundleEntity bundle)
    {
        save.BoughtBundle(bundle.EventId, bundle.Id);
        return Rewards.Grant(bundle.Rewards);
    }

    /// <summary>The first pack with something left to buy, otherwise the last.</summary>
    public int GetCurrentPack() => loginBundleTable.Bundles.FirstOrDefault(bundle => !IsBought(bundle))?.EventId ?? loginBundleTable.Size - 1;

    /// <summary>Of the packs with something left to buy, that of the first slot without an equipped Legendary item, otherwise the last.</summary>
    public int GetNeedPack()
    {
        int need = loginBundleTable.Size - 1;
        foreach (EEquipment slot in SevenDaysLoginBundleTable.SlotsByNeed)
        {
            if (loginBundleTable.PackOf(slot) is not { } pack || pack.RewardBundles.TrueForAll(IsBought))
                continue;

            need = pack.EventId;
            if (!inventory.HasEquipment(ERarity.Legendary, slot, isEquip: true))
                break;
        }

        return need;
    }
}
