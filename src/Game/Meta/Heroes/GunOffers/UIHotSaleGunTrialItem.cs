using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The card of one gun offer in the list. A click opens the offer above the list.</summary>
internal sealed class UIHotSaleGunTrialItem : UIOfferCard
{
    public UIHotSaleGunTrialItem(HotSaleGunTrialSave offer)
        : base(offer.Rarity, IconOf(offer.Gun!.Id), $"Equipment_Name/{offer.Gun.Id}", offer.IsNew, () => offer.TimeEnd)
    {
        Name = $"Offer{offer.Gun.Id}";
        Clicked = () => PanelManager.Open<UIHotSaleGunTrialDetailPanel>(detail => detail.Show(offer));
    }

    private static Image IconOf(string gun) => new() { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Equipment, gun)?.Name, Size = new Vector2(200) };
}
