using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The gold packs.</summary>
public sealed class UIShopOfferGold(OfferGoldTable table, PackService packs)
    : UIShopOffer([.. table.Rows.Select(pack => new UIOfferBaseItem(pack, packs, Light, BuyButton(pack, packs)))])
{
    private static readonly Color Light = Color.Hex("F08A2E");

    private static UIPriceButton BuyButton(OfferGoldEntity pack, PackService packs) => new()
    {
        Name = "ButtonBuy",
        Price = () => pack.Cost,
        Clicked = () =>
        {
            if (packs.Buy(pack) is not { } loot)
                return;
            PanelManager.ShowRewards(loot, isLoot: false);
            CloudSaveCheckPoint.Save();
        },
    };
}
