/*
 * Prepares a player with the offers opened, a play gift claimed and a subscription granted, builds
 * the home menu and then opens one offer over it. The first word of the address picks the offer,
 * either as a kind of flash sale or as a key of the table of screens. The services have to be
 * started before the save is changed, and the menu comes last, so that it is built from the
 * finished state.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.UI;

namespace Viewer;

/// <summary>The offers of a player for whom all of them run at once.</summary>
internal sealed class OffersPage : Page
{
    /// <summary>
    /// The keys are the words an address may use, and the help text lists them from here. "Home"
    /// does nothing, which leaves the bare menu on view.
    /// </summary>
    private static readonly Dictionary<string, Action> Screens = new()
    {
        ["Home"] = static () => { },
        ["Shortage"] = static () => Shortage.Answer(new ResourceData(EResource.Gold, 50_000)),
        ["Sales"] = static () => PanelManager.Open<UIShopPanel>().Select<UIFlashSalePage>(),
        ["Shelf"] = static () => PanelManager.Open<UIShopPanel>(),
        ["World"] = static () => PanelManager.Open<UIFlashSaleDungeonOfferPanel>(static panel => panel.Show(0)),
        ["Limited"] = static () => PanelManager.Open<UIBundleLimitedOfferPanel>(),
        ["Hero"] = static () => PanelManager.Open<UIHotSaleHeroDetailPanel>(static panel => panel.Show(EHero.NinjaHero)),
        ["Heroes"] = static () => PanelManager.Open<UIHotSaleHeroPanel>(),
        ["Club"] = static () => PanelManager.Open<UISubscriptionPanel>(),
        ["ClubTab"] = static () => PanelManager.Open<UIShopPanel>().Select<UISubscriptionPage>(),
        ["Piggy"] = static () => PanelManager.Open<UIPiggyBankPanel>(),
        ["Gifts"] = static () => PanelManager.Open<UIPlayGiftPanel>(),
        ["GiftPack"] = static () => PanelManager.Open<UIPlayGiftX3Panel>(),
    };

    public override string Address => "Offers/Home";

    public override string Shows => $"an offer: {string.Join(", ", Screens.Keys)} or a kind of flash sale, such as Gem or DroneEpic";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        string[] words = RestOf(address).Split('/');
        host.Get<Architecture>().StartServices();
        AllOffers.Open(host);
        host.Get<PlayGiftService>().Claim(1);
        host.Get<SubscriptionService>().Grant(host.Get<SubscriptionTable>().Rows[0]);
        MenuGameScene.Build(root);
        // A flash sale is tried before the table. "Hero" names both a sale and a screen, so it is
        // excluded here and reaches the table's detail panel. A word known to neither, or an empty
        // one, ends at "Home".
        root.Delay(0.1f, Enum.TryParse(words[0], out EFlashSale sale) && sale != EFlashSale.Hero ? () => Open(sale) : Screens.GetValueOrDefault(words[0], Screens["Home"]));
    }

    /// <summary>
    /// Starter packs have a panel of their own, while the other kinds share one that is told which
    /// sale to show.
    /// </summary>
    private static void Open(EFlashSale sale)
    {
        if (sale.IsStarterPack)
            PanelManager.Open<UIFlashSaleStarterPackPanel>(panel => panel.Show(sale));
        else
            PanelManager.Open<UIFlashSalePanel>(panel => panel.Show(sale));
    }
}
