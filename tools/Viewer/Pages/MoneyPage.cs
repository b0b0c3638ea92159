/*
 * Lets the simulated store, ads and accounts be tried out by hand or from an address. Build
 * registers the sample products, starts the services and opens the MoneyPanel through a delay of
 * 0, once backdrop and canvas are there. Open then plays the variant, partly by pressing the
 * panel's own buttons. Meanwhile ShowQueuedPopups delivers waiting messages for as long as it runs
 * on the panel.
 */
using Engine;
using Game.Core;
using Game.Online;
using Game.UI;
using Game.Visuals;

namespace Viewer;

/// <summary>The stand-ins for ads, store, accounts and cloud, with all their failures.</summary>
internal sealed class MoneyPage : Page
{
    public override string Address => "Money";
    public override string Shows =>
        "sample products, an ad and a switch for each failure; Money/Ad1 to Ad3 play the demo ads, "
        + "Money/Sheet, /Rate, /Message, /Account and /Cloud open those, /Late buys from a slow store";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        // Registers the products once: when the page is built again on the same host, the lookup
        // finds them.
        if (host.Get<PurchaseGrants>().Find(SampleProducts.Gems) == null)
            SampleProducts.Register(host);
        host.Get<Architecture>().StartServices();

        root.Add(Backdrop.Create(world: 1));
        root.Add(PanelManager.CreateCanvas());
        root.Delay(0, () => Open(RestOf(address)));
    }

    private static void Open(string variant)
    {
        MoneyPanel panel = PanelManager.Open<MoneyPanel>();
        panel.Run(ShowQueuedPopups(panel));
        switch (variant)
        {
            case "Ad1" or "Ad2" or "Ad3":
                // Turns the last character into an index from 0: "Ad3" gives '3' - '1' = 2.
                PanelManager.Open<UIDemoAdPanel>(ad => ad.Show(DemoAdNetwork.CreateClip(variant[^1] - '1')));
                break;
            case "Late":
                // The store is slowed before the purchase starts. The second press goes to the
                // panel on top, so the first must have opened the store's sheet by the time it
                // returns.
                Host.Current.Get<SimulatedFailures>()[EService.Store] = EServiceBehaviour.Slow;
                Press(panel, $"Buy_{SampleProducts.Gold}");
                Press(PanelManager.Instance!.Top!, "ButtonStoreGet");
                break;
            case "Rate":
                Host.Current.Get<RatingPrompt>().Offer();
                break;
            case "Message" or "Account" or "Cloud":
                Press(panel, $"Button{variant}");
                break;
            case "Sheet":
                Host.Current.Get<IAPManager>().BuyProduct(SampleProducts.Gems, "100", null);
                break;
        }
    }

    /// <summary>
    /// Looks for the button by its name at any depth and throws if there is none, so renaming a
    /// button breaks the variants that press it.
    /// </summary>
    private static void Press(Panel panel, string name) => panel.FindAllBelow<Button>().First(button => button.Name == name).Click();

    /// <summary>The page stands in for the home screen, where late deliveries and messages are shown.</summary>
    private static async Task ShowQueuedPopups(Panel panel)
    {
        while (true)
        {
            // Waits until no other panel covers this one, so a queued message doesn't open over a
            // sheet or an ad. While there is no manager the comparison is false and the wait goes
            // on.
            await panel.Until(() => PanelManager.Instance?.Top == panel);
            await Host.Current.Get<NotifyQueueService>().Update();
        }
    }
}
