using Game.Core;
using Game.UI;

namespace Game.Meta;

/// <summary>The home button of the hero sale that ends first. It opens that sale, or the list when several run.</summary>
public sealed class UIButtonHotSaleHero : UIOfferButton
{
    private readonly HotSaleHeroSaves sales;
    private HotSaleHeroSave? shown;

    public UIButtonHotSaleHero(HotSaleHeroSaves sales)
    {
        this.sales = sales;
        Name = "ButtonHeroSale";
        Frame = "epic";
        IsShown = Setup;
        End = () => shown?.TimeEnd ?? default;
        Picture = () => shown == null || sales.RunningCount > 1 ? "features/SaleHero" : ResourcesLoader.GetSprite(AtlasName.Hero, shown.Hero)?.Name;
    }

    protected override void Action()
    {
        if (FindAbove<Panel>() is not { } home || shown is not { } sale)
            return;

        home.Run(sales.RunningCount > 1 ? home.LeaveFor<UIHotSaleHeroPanel>() : home.LeaveFor<UIHotSaleHeroDetailPanel>(detail => detail.Show(sale.Hero)));
    }

    /// <summary>Moves on to the next sale when the shown one is over; false when none runs.</summary>
    private bool Setup()
    {
        if (sales.GetHeroNewest() is var first && first != shown)
            (shown, Title) = (first, first == null ? null : $"Hero_Name/{first.Hero}");
        return shown != null;
    }
}
