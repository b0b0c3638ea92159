using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.Online;
using Game.UI;

namespace Play;

/// <summary>
/// Presses at random in the shop, on the offers of the home screen and on all that they lead to, while the date jumps and ads
/// and store answer late, twice or never. The way home must stay open, and the <see cref="ShopLedger"/> must add up.
/// </summary>
public sealed class ShopPresses : IDisposable
{
    private const int PressesPerVisit = 50;
    private const int PressesPerChange = 20;

    /// <summary>Longer than the game waits for any outside service.</summary>
    private const int SecondsToSettle = 150;

    private readonly HeadlessGame game;
    private readonly RandomSource dice;
    private readonly Action<Host> openOffers;
    private readonly ShopLedger ledger;
    private readonly Bot guest = new(BotProfile.Careful, 0);

    /// <param name="seed">Decides the game and the presses.</param>
    /// <param name="openOffers">Makes every offer run; it is called again now and then.</param>
    public ShopPresses(ulong seed, Action<Host> openOffers)
    {
        this.openOffers = openOffers;
        dice = new RandomSource(seed);
        game = new HeadlessGame(new HostOptions { Seed = seed }, openOffers);
        game.GoHome();

        // Above the capacity no energy comes back by itself, so the ledger can count what was bought.
        Rewards.Grant(LootParams.Of(EResource.Energy, 100));
        ledger = new ShopLedger(game.Host);
        PanelManager.Instance!.OnPanelShow += panel => Visited.Add(panel.GetType().Name);
    }

    /// <summary>The kinds of panels that were opened.</summary>
    public HashSet<string> Visited { get; } = [];

    /// <summary>Returns the first fault, or null.</summary>
    public string? Run(int presses)
    {
        for (int i = 0; i < presses; i++)
        {
            if (i % PressesPerVisit == 0)
                Restock();
            if (i % PressesPerChange == 0)
                ChangeCircumstances();

            Press();
            game.Host.Run(dice.Pick<double>([0.02, 0.1, 0.4, 0.7, 1.5]));
            if (ledger.FindFault() is { } fault)
                return $"press {i}: {fault}";
            if ((i + 1) % PressesPerVisit == 0 && !GoHome())
                return $"press {i}: {PanelManager.Instance!.Top?.Name} stays";
        }

        Wait(SecondsToSettle);
        if (!GoHome() || WaitingPanel.IsShown || Pause.IsHeld)
            return $"{PanelManager.Instance!.Top?.Name} stays at the end";
        return ledger.FindFault() ?? ledger.FindUnpaidDelivery();
    }

    public void Dispose() => game.Dispose();

    private void Restock()
    {
        Rewards.Grant([LootParams.Of(EResource.Gem, dice.Pick<int>([0, 200, 4000])), LootParams.Of(EResource.SilverKey + dice.Range(0, 3), 1)]);
        openOffers(game.Host);
        if (dice.Chance(0.3f))
            PanelManager.Open<UIShopResourcePanel>(static panel => panel.Show(EResource.Energy));
    }

    private void ChangeCircumstances()
    {
        SimulatedFailures failures = game.Host.Get<SimulatedFailures>();
        foreach (EService service in (EService[])[EService.Ads, EService.Store])
            failures[service] = dice.Chance(0.4f) ? EServiceBehaviour.On : dice.Pick(Enum.GetValues<EServiceBehaviour>());
        if (dice.Chance(0.5f))
            UtcClock.Set(UtcClock.Now.AddHours(dice.Pick<int>([1, 5, 25, 80, 800])));
    }

    private void Press()
    {
        Panel? top = PanelManager.Instance!.Top;
        if (top is UIDemoAdPanel || WaitingPanel.IsShown)
            Wait(dice.Range(0, 9));
        if (top is UIShopPanel && dice.Chance(0.3f) && top.FindBelow<ScrollView>() is { } shelf)
            shelf.Offset = shelf.Range * dice.Value;

        List<Button> buttons = [.. Hands.FreeButtons().Where(static button => button.FindAbove<Panel>() is not UIMainMenuPanel || LeadsToGoods(button))];
        if (buttons.Count == 0 || (top is not UIMainMenuPanel && dice.Range(0, 25) == 0))
            game.Hands.Tap(top is UIMainMenuPanel ? Key.Tab : Key.Escape);
        else
            game.Hands.Tap(buttons.Find(button => button is UIButtonShop && dice.Chance(0.3f)) ?? dice.Pick(buttons));
    }

    /// <summary>Other features that have a button among the offers spend gems in ways that the ledger does not know.</summary>
    private static bool LeadsToGoods(Button button) => button.FindAbove<UIButtonFeature>() is { } way
        ? way.Feature is EFeature.StarterPack or EFeature.LimitedOffer or EFeature.PiggyBank or EFeature.PlayGift or EFeature.Subscription
        : button is UIButtonShop or UIOfferButton or UIPlusButton;

    /// <summary>Leaves every screen as a player would who wants to buy nothing more.</summary>
    private bool GoHome()
    {
        for (double end = RealTime.Now + SecondsToSettle; RealTime.Now < end; game.Host.Run(0.3))
        {
            if (Hands.FindButton("ButtonPlay") != null)
                return true;
            if (PanelManager.Instance!.Top is UIRewardEquipmentBoxPanel box)
                guest.Answer(box, game.Hands);
            else if (PanelManager.Instance.Top is not UIMainMenuPanel)
                game.Hands.Tap(Key.Escape);
        }

        return false;
    }

    private void Wait(int seconds)
    {
        for (int frame = 0; frame < seconds * 10; frame++)
            game.Host.Frame(0.1);
    }
}
