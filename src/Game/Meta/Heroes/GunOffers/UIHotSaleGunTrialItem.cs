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

    private static Widget IconOf(string gun) => new()
    {
        Children =
        [
            new Image(Kit.Rays) { Size = new Vector2(280), Alpha = 0.6f, Components = [new Spinner { DegreesPerSecond = 18 }] },
            new Image { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Equipment, gun)?.Name, Size = new Vector2(200) },
        ],
    };
}
