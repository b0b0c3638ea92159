using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The portrait of one hero sale in the list. A click opens the sale above the list.</summary>
internal sealed class UIHotSaleHeroItem : UIOfferCard
{
    public UIHotSaleHeroItem(HotSaleHeroSave sale)
        : base(ERarity.Epic, PortraitOf(sale.Hero), $"Hero_Name/{sale.Hero}", sale.IsNew, () => sale.TimeEnd)
    {
        Name = $"Offer{sale.Hero}";
        Clicked = () => PanelManager.Open<UIHotSaleHeroDetailPanel>(detail => detail.Show(sale.Hero));
    }

    private static Image PortraitOf(EHero hero) => new() { Sprite = () => ResourcesLoader.GetSprite(AtlasName.Hero, hero)?.Name, Size = new Vector2(240) };
}
