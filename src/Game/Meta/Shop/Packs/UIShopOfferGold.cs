namespace Game.Meta;

/// <summary>The gold packs.</summary>
public sealed class UIShopOfferGold(OfferGoldTable goldTable, PackService packs)
    : UIShopOffer([.. goldTable.Rows.Select(pack => new UIShopOfferGoldItem(pack, packs))]);
