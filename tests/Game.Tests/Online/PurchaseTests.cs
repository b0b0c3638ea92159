using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.Tests.Home;
using Game.UI;
using Play;
using Viewer;

namespace Game.Tests.Online;

public sealed class PurchaseTests
{
    private readonly List<PurchaseState> answers = [];

    [Theory]
    [InlineData(EServiceBehaviour.On, "ButtonStoreGet", PurchaseState.Success, 70)]
    [InlineData(EServiceBehaviour.Twice, "ButtonStoreGet", PurchaseState.Success, 70)]
    [InlineData(EServiceBehaviour.Slow, "ButtonStoreGet", PurchaseState.Pending, 70)]
    [InlineData(EServiceBehaviour.Off, null, PurchaseState.Pending, 0)]
    [InlineData(EServiceBehaviour.On, "ButtonStoreCancel", PurchaseState.Fail, 0)]
    [InlineData(EServiceBehaviour.Failing, "ButtonStoreGet", PurchaseState.Fail, 0)]
    [InlineData(EServiceBehaviour.Nonsense, "ButtonStoreGet", PurchaseState.Fail, 0)]
    public void A_purchase_is_answered_once_and_grants_only_what_was_paid(EServiceBehaviour store, string? button, PurchaseState state, int gems)
    {
        using Device device = new();
        device.Failures[EService.Store] = store;
        Buy(device, "70");
        if (button != null)
        {
            // The store's timeout does not run while the player decides.
            device.Host.Run(40);
            device.Press(button);
        }

        device.Host.Run(50);
        Assert.Equal([state], answers);
        Assert.Equal((gems, gems / 70, gems / 70), ((int)device.Gems, DataManager.Save.User.IAP_Count, device.Host.Get<NotifyQueueService>().Count));
        Assert.Equal(state == PurchaseState.Fail, Device.Shows("Notice/Notice.PurchaseFailed"));
        Assert.Empty(device.Host.Get<DemoStore>().Unconfirmed);
        Assert.True(device.IsIdle);
    }

    [Fact]
    public void Every_failure_status_of_the_store_is_raised_by_the_purchase_service()
    {
        using Device device = new();
        List<PurchaseStatus> reasons = [];
        device.Host.Get<IPurchase>().PurchaseFailed += error => reasons.Add(error.ErrorType);
        device.Failures[EService.Store] = EServiceBehaviour.Failing;
        foreach (PurchaseStatus reason in Enum.GetValues<PurchaseStatus>())
        {
            device.Host.Get<DemoStore>().FailureReason = reason;
            Buy(device, "1");
            device.Press("ButtonStoreGet");
        }

        Assert.Equal(Enum.GetValues<PurchaseStatus>(), reasons);
    }

    /// <summary>A sale may open right under the mouse of a player who clicks on something else.</summary>
    [Fact]
    public void A_series_of_quick_clicks_never_opens_a_payment()
    {
        using Device device = new();
        Hands hands = new(device.Host);
        PanelManager.Open<UIFlashSalePanel>(static panel => panel.Show(EFlashSale.Gem));
        device.Host.Run(0.2);
        Button buy = GameDriver.Find("ButtonBuy")!;
        for (int click = 0; click < 12; click++)
        {
            hands.Tap(buy);
            device.Host.Run(0.25);
            Assert.Null(PanelManager.Instance!.GetPanel<UIDemoStorePanel>());
        }

        device.Host.Run(0.3);
        hands.Tap(buy);
        device.Host.Run(0.1);
        Assert.NotNull(PanelManager.Instance!.GetPanel<UIDemoStorePanel>());
    }

    [Fact]
    public void A_paid_order_survives_the_end_of_the_game_and_an_unpaid_one_is_dropped()
    {
        using TemporaryFolder folder = new();
        HostOptions options = new() { Folder = folder["player"] };
        using (Device first = new(options))
        {
            first.Failures[EService.Store] = EServiceBehaviour.Slow;
            Buy(first, "70");
            first.Press("ButtonStoreGet");
            first.Host.Run(31);
            Buy(first, "5");
            Buy(first, "5", SampleProducts.Gold);
            Assert.Equal([PurchaseState.Pending, PurchaseState.Pending], answers);
        }

        using (Device second = new(options, isStarted: false))
        {
            // The cloud check comes first, as it may replace the save.
            Assert.Equal(0, second.Gems);
            second.Failures[EService.Store] = EServiceBehaviour.Off;
            second.Host.Get<Architecture>().StartServices();
            second.Host.Frame();
            Assert.Equal(70, second.Gems);
        }

        // The store has not received the confirmation, so it delivers again.
        using Device third = new(options);
        Buy(third, "5", SampleProducts.Gold);
        third.Press("ButtonStoreGet");
        Assert.Equal((70, 2, PurchaseState.Success), (third.Gems, DataManager.Save.User.IAP_Count, answers[^1]));
        Assert.Empty(third.Host.Get<DemoStore>().Unconfirmed);
    }

    [Fact]
    public void The_store_is_not_confirmed_while_the_save_cannot_be_written()
    {
        using TemporaryFolder folder = new();
        using Device device = new(new HostOptions { Folder = folder["player"] });
        DataManager.Save.Flush();
        string obstacle = Directory.CreateDirectory(folder["player/Save/.journal.new"]).FullName;

        Buy(device, "70");
        device.Press("ButtonStoreGet");
        Assert.Single(device.Host.Get<DemoStore>().Unconfirmed);

        Directory.Delete(obstacle);
        device.Host.Run(6);
        Assert.Empty(device.Host.Get<DemoStore>().Unconfirmed);
        Assert.Equal(70, device.Gems);
    }

    [Fact]
    public void A_delivery_whose_reward_cannot_be_granted_stays_unconfirmed_with_one_log_line()
    {
        using Device device = new(new HostOptions { FailsOnError = false });
        device.Failures[EService.Store] = EServiceBehaviour.Twice;
        Buy(device, "no number");
        device.Press("ButtonStoreGet");

        Assert.Equal([PurchaseState.Pending], answers);
        Assert.Single(device.Host.Log.Lines, line => line.Level == LogLevel.Error);
        Assert.Single(device.Host.Get<DemoStore>().Unconfirmed);
    }

    [Fact]
    public void A_store_that_failed_to_start_is_started_again_by_the_next_purchase()
    {
        using TemporaryFolder folder = new();
        new FolderStorage(folder["player"]).Write(SimulatedFailures.File, """{ "Store": "Failing" }"""u8);
        using Device device = new(new HostOptions { Folder = folder["player"] });
        UIBuyButton button = device.Show(new UIBuyButton { Product = static () => SampleProducts.Gems, Context = static () => "70" });
        Assert.Equal(("0.99 $", "5 $"), (button.FindBelow<Label>()!.ShownText, device.Host.Get<IAPManager>().GetPriceFormat(SampleProducts.Keys)));

        device.Press("ButtonBuy");
        Assert.True(Device.Shows("Store/Unavailable"));
        device.Press("ButtonConfirm");

        device.Failures[EService.Store] = EServiceBehaviour.On;
        device.Press("ButtonBuy");
        device.Press("ButtonStoreGet");
        Assert.IsType<UIRewardPanel>(PanelManager.Instance!.Top);
        Assert.Equal((70, 0), (device.Gems, device.Host.Get<NotifyQueueService>().Count));
    }

    [Fact]
    public void Products_without_a_row_or_a_line_are_not_sold_and_fail_the_content_check()
    {
        using Device device = new();
        device.Host.Get<IAPManager>().Init([new IAPPackage("no_line", PurchaseType.Consumable, 1)]);
        Buy(device, "1", "no_line");
        Buy(device, "1", "no_row");
        Buy(device, "");

        Assert.Equal([PurchaseState.Fail, PurchaseState.Fail, PurchaseState.Fail], answers);
        Assert.False(device.Show(new UIBuyButton { Product = static () => "no_line" }).IsSeen);

        DatabaseManager tables = new();
        App.Startup.AddTables(tables);
        TableSource source = new(static file => file == "IapConfig" ? "Product\tPurchaseType\tPrice\nsample_gems\tConsumable\t0\nno_line\tConsumable\t1" : null);
        string problems = string.Join('\n', TableCheck.Run(tables, source, static (_, _) => true).Concat(device.Host.Get<PurchaseGrants>().FindProblems(tables.IapConfig)));
        Assert.All(["(sample_gems): a price", "no_line: no feature grants it", "sample_gold: PurchaseGrants has a line"], problem => Assert.Contains(problem, problems));
    }

    [Theory]
    [InlineData("4.99", 4.99)]
    [InlineData("$4.99", 4.99)]
    [InlineData("free", 0)]
    public void The_decorator_passes_on_a_purchase_before_it_reports_it(string price, decimal expected)
    {
        using Device device = new();
        AttributionPurchaseDecorator purchaser = new("af_purchase", new MockupPurchase(), device.Host.Get<AttributionHandler>());
        decimal? seen = null;
        purchaser.PurchaseCompleted += purchase => seen = purchase.ProductResult?.LocalizedPrice;
        purchaser.InitializePurchasing([new ProductData("thing", PurchaseType.Consumable, price)]);
        purchaser.Purchase("thing");

        ((IDisposable)device.Host.Get<IAnalyticsStore>()).Dispose();
        Assert.Equal(expected, seen);
        Assert.Contains("\"af_revenue\":\"0\",\"af_quantity\":\"1\"", System.Text.Encoding.UTF8.GetString(device.Host.Storage.Read(AnalyticsFile.FILE)!));
    }

    private void Buy(Device device, string context, string product = SampleProducts.Gems) =>
        device.Host.Get<IAPManager>().BuyProduct(product, context, result => answers.Add(result.State));
}
