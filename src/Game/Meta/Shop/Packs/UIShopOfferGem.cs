using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The gem packs. They are left out while the store sells nothing.</summary>
public sealed class UIShopOfferGem : UIShopOffer
{
    private static readonly Color Light = Color.Hex("3FB4F0");

    public UIShopOfferGem(OfferGemTable table, PackService packs, IAPManager store)
        : base([.. table.Rows.Select(pack => new UIOfferBaseItem(pack, packs, Light, BuyButton(pack)))]) =>
        IsShown = () => table.Size > 0 && store.IsOffered(table.Rows[0].ProductId);

    private static UIBuyButton BuyButton(OfferGemEntity pack) => new() { Look = ButtonLook.Secondary, Product = () => pack.ProductId };
}
