using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Where the "go" buttons of goals lead. Each way closes the screens above the home screen first.</summary>
public static class GoalLocator
{
    /// <summary>For the screens to slide out and in before the hand appears.</summary>
    private const float HandDelay = 0.3f;

    public static void ShowHandToPlayButton() => FromHome(static (home, panel) =>
    {
        home.SetToCurrentMap();
        PointAt(panel, home.GetPlayButton());
    });

    public static void ShowHandToEventButton() => FromHome(static (home, panel) => PointAt(panel, home.GetFeatureButton(EFeature.DungeonEvent)));

    public static void ToShop() => FromHome(static (_, panel) => panel.Run(panel.LeaveFor<UIShopPanel>(static shop => shop.Show(EResource.SilverKey))));

    public static void ToTalents() => To(EFeature.Talent, OpenTalents);

    public static void ToInventory() => To(EFeature.Loadout, static home => home.LeaveFor<UIInventoryPanel>());

    /// <param name="hero">None for the picked hero.</param>
    public static void ToHero(EHero hero) =>
        To(EFeature.Loadout, home => home.LeaveFor<UIHeroUpgradePanel>(hero == EHero.None ? null : roster => roster.Show(hero)));

    /// <summary>The screen belongs to a higher layer, so it is opened by its address.</summary>
    public static void ToResourceDungeons() => To(EFeature.DungeonEvent, static home => home.LeaveFor("Panel/UIDungeonEventPanel"));

    /// <summary>
    /// Opens a screen of a feature, or stays and says that the feature is locked, and until when. One that the player has just
    /// reached is announced as soon as the home screen is free.
    /// </summary>
    public static void To(EFeature feature, Func<Panel, Task> open)
    {
        UIButtonFeature? button = IHomeScreen.Current?.GetFeatureButton(feature);
        if (Host.Current.Get<AbGameFeatureUnlock>().IsOpen(feature))
            FromHome((_, home) => home.Run(open(home)));
        else if (button is { State: FeatureState.Reachable })
            FromHome(static (_, _) => { });
        else
            PanelManager.ShowNotice($"{LocalizeText.GetLocalize(LocalizeKey.NoticeKey._Notice_FeatureLocked)}\n{button?.Hint}", noticeType: ENotice.OnlyYes);
    }

    private static async Task OpenTalents(Panel home)
    {
        UITalentPanel talents = await home.LeaveFor<UITalentPanel>();
        PointAt(talents, talents.FindNamed("ButtonUpgrade") as Widget);
    }

    private static void FromHome(Action<IHomeScreen, Panel> go)
    {
        if (IHomeScreen.Current is not (Panel panel and IHomeScreen home))
            return;

        foreach (Panel above in PanelManager.Instance!.GetPanels<Panel>().Where(open => open != panel).Reverse())
            above.Close();
        go(home, panel);
    }

    private static void PointAt(Panel screen, Widget? target) => screen.Delay(HandDelay, () =>
    {
        if (target != null && PanelManager.Instance?.Top == screen)
            PanelManager.Open<UIPointingHandPanel>(hand => hand.Show(target));
    });
}
