using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The card of a gem pack, which the store sells.</summary>
public sealed class UIShopOfferGemItem(OfferGemEntity pack, PackService packs)
    : UIOfferBaseItem(pack, packs, Color.Hex("3FB4F0"), new UIBuyButton { Look = ButtonLook.Secondary, Product = () => pack.ProductId });
