using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Online;

/// <summary>Shows at home the loot of a purchase whose screen was gone when it arrived.</summary>
internal sealed class NotifyPurchase(Owner owner, IReadOnlyList<LootParams> loot) : NotifyQueueData("Purchase")
{
    public override bool IsShowOnly { get; set; }

    /// <summary>The pop-up for loot that was bought; it credits nothing.</summary>
    public static UIRewardPanel ShowLoot(IReadOnlyList<LootParams> loot)
    {
        UIRewardPanel panel = PanelManager.ShowRewards(loot, isLoot: false);
        panel.SetTitle(LocalizeText.GetLocalize(LocalizeKey.StoreKey._Delivered));
        return panel;
    }

    public override async Task Notify()
    {
        Sounds.Play(AddressableName.SFX_Product_Bought);
        UIRewardPanel panel = ShowLoot(loot);
        await owner.Until(() => panel.IsGone);
    }
}
