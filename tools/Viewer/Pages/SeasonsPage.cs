/*
 * Brings a player into the middle of the battle pass, the login week and the lucky wheel, builds
 * the home menu and opens the screen that the address names. Services start first, then the
 * progress is made, and only then is the menu built on it. The screen follows a moment later, so
 * that it opens over a menu that is already there.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Home;
using Game.Meta;
using Game.UI;

namespace Viewer;

/// <summary>The pass, the login week and the wheel of a player who is in the middle of all three.</summary>
internal sealed class SeasonsPage : Page
{
    private static readonly Dictionary<string, Action> Screens = new()
    {
        ["Home"] = static () => { },
        ["Pass"] = static () => PanelManager.Open<UIBattlePassPanel>(),
        ["Premium"] = static () =>
        {
            // The panel opens before the purchase, so the change to premium happens while it is on
            // view.
            PanelManager.Open<UIBattlePassPanel>();
            Host.Current.Get<BattlePassService>().BuyPremium();
        },
        ["Offer"] = static () => PanelManager.Open<UIGettingsBattlePassPanel>(),
        ["LevelUp"] = static () => PanelManager.Open<UIBattlePassLevelUpPanel>(static panel => panel.Show(5)),
        ["Week"] = static () => PanelManager.Open<UISevenDaysLoginPanel>(),
        ["WeekBundles"] = static () => PanelManager.Open<UISevenDaysLoginBundlePanel>(),
        ["Wheel"] = static () => PanelManager.Open<UILuckyWheelPanel>(),
        ["Turn"] = static () => Turn(PanelManager.Open<UILuckyWheelPanel>()),
        ["Missions"] = static () => PanelManager.Open<UILuckyWheelMissionPanel>(),
        ["WheelBundles"] = static () => PanelManager.Open<UILuckyWheelShopBundlePanel>(),
    };

    public override string Address => "Seasons/Pass";

    public override string Shows => $"the pass, the login week or the wheel: {string.Join(", ", Screens.Keys)}";

    public override void Build(SceneObject root, string address)
    {
        Host host = Host.Current;
        string[] words = RestOf(address).Split('/');
        host.Get<Architecture>().StartServices();
        AllOffers.Open(host);
        // Taken away before the menu is built, so that no subscription offer comes up through it.
        host.Get<HomeFeatures>().OfferSubscription = null;
        Advance(host);
        MenuGameScene.Build(root);
        // An unknown word leaves the plain menu, although the page's own address asks for the
        // pass.
        root.Delay(0.1f, Screens.GetValueOrDefault(words[0], Screens["Home"]));
    }

    /// <summary>Waits, as a button that pays ignores clicks at first.</summary>
    private static void Turn(Panel wheel) => wheel.Delay(1, () => (wheel.FindNamed("ButtonSpin1") as Button)?.Click());

    /// <summary>
    /// Works through the services where they can claim or spin, so that their own bookkeeping is
    /// done too.
    /// </summary>
    private static void Advance(Host host)
    {
        BattlePassService pass = host.Get<BattlePassService>();
        pass.ClaimBattlePass(1, EBattlePass.Free);
        pass.ClaimBattlePass(2, EBattlePass.Free);

        SevenDaysLoginSaves week = host.Get<SevenDaysLoginSaves>();
        // The day is written directly into the save object, which is why Save is called by hand
        // afterwards.
        week.CurrentDay = 2;
        week.Save();

        // The keys have to be there before the spin that follows.
        Rewards.Grant(LootParams.Of(EResource.WindKey, 24));
        host.Get<LuckyWheelService>().Spin(12);
        for (int run = 0; run < 4; run++)
            host.Get<LuckyWheelSave>().IncreaseProgress(ELuckyWheelMission.WatchAds);
    }
}
