using Game.Online;

namespace Game.Meta;

/// <summary>The gem packs. They are left out while the store sells nothing.</summary>
public sealed class UIShopOfferGem : UIShopOffer
{
    public UIShopOfferGem(OfferGemTable gemTable, PackService packs, IAPManager store)
        : base([.. gemTable.Rows.Select(pack => new UIShopOfferGemItem(pack, packs))]) =>
        IsShown = () => gemTable.Size > 0 && store.IsOffered(gemTable.Rows[0].ProductId);
}
