/*
 * Covers sales of heroes, which begin with the end of a trial or a call to Activate and end by
 * date, by purchase or by unlocking the hero elsewhere. HotSaleHeroSaves keeps the sales and tells
 * whether one should be presented. The first test goes through trial, home popup and purchase, the
 * second through the rules for dates.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class HeroSaleTests : IDisposable
{
    private readonly Device device = new();

    private HotSaleHeroSaves Sales => device.Host.Get<HotSaleHeroSaves>();

    private static UserSave User => DataManager.Save.User;

    public void Dispose() => device.Dispose();

    [Fact]
    public void A_tried_hero_is_offered_at_home_and_owned_before_the_presentation()
    {
        device.Host.Get<TrialService>().TakeHero(EHero.NinjaHero);
        DataManager.Features.EndTrial!();
        _ = NotifyQueueService.FireNow(device.Host.Get<HomeFeatures>().Arrivals[0]());
        Panel detail = Assert.IsType<UIHotSaleHeroDetailPanel>(PanelManager.Instance!.Top);
        device.Buy();

        // Hero and gems are checked while the presentation is still open, so delivery can't depend
        // on the player closing it. The same 200 gems at the end show that closing grants nothing
        // twice.
        Assert.IsType<UIChestRewardClaimHeroPanel>(PanelManager.Instance.Top);
        Assert.Equal((EHero.NinjaHero, 200, 0, false), (User.Hero, device.Gems, Sales.RunningCount, Sales.CanShowHeroSale));
        device.Press("ButtonContinue");
        Assert.IsType<UIRewardPanel>(PanelManager.Instance.Top);
        device.Press("ButtonContinue");
        Assert.Equal((false, 200), (detail.IsOpen, device.Gems));
    }

    [Fact]
    public void A_hero_sale_ends_by_its_date_or_by_owning_the_hero_without_an_open_screen()
    {
        Array.ForEach([EHero.NinjaHero, EHero.AngelHero], Sales.Activate);
        DateTime end = Sales.Get(EHero.NinjaHero)!.TimeEnd;
        device.Skip(TimeSpan.FromHours(1));
        // Activating a running sale must leave its end alone, and unlocking AngelHero removes that
        // sale, so Single finds just the ninja's.
        Sales.Activate(EHero.NinjaHero);
        User.UnlockHero(EHero.AngelHero);
        Assert.Equal((end, true), Sales.FindRunning().Select(sale => (sale.TimeEnd, sale.IsNew)).Single());

        device.Skip(TimeSpan.FromDays(1));
        // Nothing is left to present after a day, so the check has to complete at once instead of
        // waiting for a panel. The sale started next is a repeat and no longer new.
        Assert.True(NotifyQueueService.FireNow(new NotifyQueueCheckShowHeroSale(Sales)).IsCompleted);
        Sales.Activate(EHero.NinjaHero);
        Assert.False(Assert.Single(Sales.FindRunning()).IsNew);

        DataManager.Features.EndTrial!();
        Assert.False(Sales.CanShowHeroSale);
    }
}
