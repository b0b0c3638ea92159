using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The card of a gold pack, which costs gems.</summary>
public sealed class UIShopOfferGoldItem(OfferGoldEntity pack, PackService packs)
    : UIOfferBaseItem(pack, packs, Color.Hex("F08A2E"), new UIPriceButton { Name = "ButtonBuy", Price = () => pack.Cost, Clicked = () => OnClickOffer(pack, packs) })
{
    private static void OnClickOffer(OfferGoldEntity pack, PackService packs)
    {
        if (packs.Buy(pack) is not { } loot)
            return;
        PanelManager.ShowRewards(loot, isLoot: false);
        CloudSaveCheckPoint.Save();
    }
}
