using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Shows the sale of the hero that was tried last, once, unless the sale has ended by then.</summary>
public sealed class NotifyQueueCheckShowHeroSale(HotSaleHeroSaves sales) : NotifyQueueCheckOffer("Check Show HeroSale", rest: 1)
{
    protected override Panel? Open()
    {
        EHero hero = sales.CanShowHeroSale ? sales.HeroShowSale : EHero.None;
        sales.ClearPopup();
        return sales.Get(hero) is { IsRunning: true } ? PanelManager.Open<UIHotSaleHeroDetailPanel>(panel => panel.Show(hero)) : null;
    }
}
