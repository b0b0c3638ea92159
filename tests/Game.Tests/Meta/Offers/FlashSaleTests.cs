/*
 * Follows flash sales from their start, by a shortage or a direct call, through button, panel and
 * shop tab to delivery or expiry. FlashSaleSaves holds the state that these screens and the
 * notifications read, so the tests change it and then look at the screen, or press a button and
 * then look at it. Device.Skip moves the clock past an end date. The last test covers the starter
 * packs, which are sold one after another.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class FlashSaleTests : IDisposable
{
    private readonly Device device = new();

    private FlashSaleSaves Sales => device.Host.Get<FlashSaleSaves>();

    public void Dispose() => device.Dispose();

    [Theory]
    [InlineData(EResource.Gold, EFlashSale.Gold, typeof(UIFlashSalePanel))]
    [InlineData(EResource.BootFragment, EFlashSale.Scroll, typeof(UIFlashSalePanel))]
    [InlineData(EResource.HeroKey, EFlashSale.HeroKey, typeof(UIFlashSalePanel))]
    [InlineData(EResource.SilverKey, EFlashSale.SilverKey, typeof(UINoticePanel))]
    [InlineData(EResource.BaseStone, null, typeof(UINoticePanel))]
    public void A_shortage_starts_its_sale_and_says_what_is_missing(EResource resource, EFlashSale? sale, Type top)
    {
        // Holding 30 of 100 must be reported as 70 missing. A silver key starts its sale but shows
        // only a notice, while a base stone has no sale and so no Lead label.
        Rewards.Grant(LootParams.Of(resource, 30));
        Shortage.Answer(new ResourceData(resource, 100));
        device.Host.Run(0.5);

        Assert.IsType(top, PanelManager.Instance!.Top);
        // SingleOrDefault throws if two sales run, so this also checks that a shortage starts no
        // more than one.
        Assert.Equal(sale, Sales.Saves.Values.SingleOrDefault(save => save.IsRunning)?.Sale);
        Label? lead = PanelManager.Instance.Object.FindAllBelow<Label>().Find(label => label.Name == "Lead");
        Assert.Equal(sale == null ? null : $"{resource.GetLocalize()}: 70 missing", lead?.ShownText);
    }

    [Fact]
    public void Button_and_panel_follow_the_date_and_a_bought_sale_can_start_again()
    {
        UIButtonFlashSale button = device.Show(new UIButtonFlashSale(Sales, EFlashSale.Gem));
        Sales.ActiveSale(EFlashSale.Gem);
        // Remembered to show that opening the panel from the button does not restart the sale.
        DateTime end = Sales.GetSave(EFlashSale.Gem)!.TimeEnd;
        device.Press("ButtonFlashSaleGem");
        Assert.Equal(end, Sales.GetSave(EFlashSale.Gem)!.TimeEnd);

        device.Buy();
        Assert.Equal((600, false), (device.Gems, button.IsActive));
        // Buying uses up the day's showing for Gem alone. The limit does not stop a direct
        // ActiveSale, which is why the same sale can run again below.
        Assert.Equal((true, false), (Sales.IsMaxShowInDay(EFlashSale.Gem), Sales.IsMaxShowInDay(EFlashSale.Gold)));
        device.Press("ButtonContinue");

        Sales.ActiveSale(EFlashSale.Gem);
        device.Press("ButtonFlashSaleGem");
        // Two hours lie beyond the end of the sale, so the button and the open panel both have to
        // go without a press.
        device.Skip(TimeSpan.FromHours(2));
        Assert.Equal((false, false), (button.IsActive, PanelManager.Instance!.Top is UIFlashSalePanel));
    }

    [Fact]
    public void A_sale_that_ends_during_the_payment_is_still_delivered()
    {
        Shortage.Answer(new ResourceData(EResource.Gem, 50));
        device.Press("ButtonBuy");
        // The clock passes the end between ButtonBuy and ButtonStoreGet. The 600 gems and the
        // count of 1 must still arrive, because the purchase began in time.
        device.Skip(TimeSpan.FromHours(3));
        device.Press("ButtonStoreGet");
        device.Host.Run(3);

        Assert.Equal((600, 1), (device.Gems, Sales.GetSave(EFlashSale.Gem)!.Count));
    }

    [Fact]
    public void The_shop_gets_its_tab_and_card_as_soon_as_a_sale_starts()
    {
        PanelManager.Open<UIShopPanel>();
        device.Host.Run(1);
        Assert.False(GameDriver.IsFree("TabFlashSale"));

        // The shop is already open, so the tab has to appear in the live panel and not just at the
        // next opening.
        Sales.ActiveSale(EFlashSale.Gem);
        Assert.True(new FlashSaleNotifyCondition(Sales).Validate());
        device.Press("TabFlashSale");
        // Opening the tab marks the sale as seen and clears the notice that Validate reported
        // before.
        Assert.False(Sales.IsNoti);
        Assert.Contains(PanelManager.Instance!.Top!.FindAllBelow<Label>(), static label => label.IsSeen && label.ShownText == "3X");
        device.Buy();

        Assert.Equal((600, false), (device.Gems, Sales.HasFlashSale));
        device.Press("ButtonContinue");
        Assert.True(Device.Shows("FlashSale/Empty"));
    }

    [Fact]
    public void The_starter_button_leads_through_all_six_packs_and_goes_with_the_last()
    {
        DataManager.Save.ButtonFeature.Unlock(EFeature.StarterPack);
        UIButtonFeature button = device.Show(UIButtonStarterPack.Create(Sales));
        Assert.False(button.IsActive);
        // The first check opens the pack's panel and the second must not. Closing it in between
        // rules out that the panel is merely still open.
        foreach (bool isDue in new[] { true, false })
        {
            _ = NotifyQueueService.FireNow(new NotifyQueueCheckFlashSaleStarterPack(Sales));
            Assert.Equal(isDue, PanelManager.Instance!.Top is UIFlashSaleStarterPackPanel);
            (PanelManager.Instance.Top as UIFlashSaleStarterPackPanel)?.Close();
            device.Host.Run(1);
        }

        device.Host.Get<DataFeatures>().OpenBoxes = null;
        // Each round needs ButtonStarterPack again, so it fails if the next pack is not on offer
        // after a day and FixData. Together the six packs bring 150 + 5 * 200 = 1150 gems, and
        // then the button disappears.
        for (int pack = 0; pack < 6; pack++)
        {
            device.Press("ButtonStarterPack");
            device.Buy();
            device.Press("ButtonContinue");
            device.Skip(TimeSpan.FromDays(1));
            DataManager.Save.FixData();
        }

        Assert.Equal((150 + 5 * 200, false), (device.Gems, button.IsActive));
    }
}
