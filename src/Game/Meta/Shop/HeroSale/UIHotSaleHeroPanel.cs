using Game.UI;

namespace Game.Meta;

/// <summary>All running hero sales as a row of portraits, the one that ends first at the left.</summary>
public sealed class UIHotSaleHeroPanel(HotSaleHeroSaves sales) : UIOfferListPanel<HotSaleHeroSave>(
    "HeroSale/ListTitle", new UIEmptyState("features/SaleHero", "HeroSale/Empty"), sales.FindRunning, static sale => new UIHotSaleHeroItem(sale))
{
    protected override int RunningCount => sales.RunningCount;
}
