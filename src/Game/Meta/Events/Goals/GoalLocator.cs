using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Where the "go" buttons of goals lead. Each way closes the screens above the home screen first.</summary>
public static class GoalLocator
{
    /// <summary>For the screens to slide out and in before the hand appears.</summary>
    private const float HandDelay = 0.3f;

    public static void ToPlayButton() => FromHome(static (home, panel) =>
    {
        home.SetToCurrentMap();
        PointAt(panel, home.GetPlayButton());
    });

    public static void ToFeatureButton(EFeature feature) => FromHome((home, panel) => PointAt(panel, home.GetFeatureButton(feature)));

    public static void ToShop() => FromHome(static (_, panel) => panel.Run(panel.LeaveFor<UIShopPanel>()));

    public static void ToTalents()
    {
        if (DataManager.Save.ButtonFeature.IsUnlock(EFeature.Talent))
            FromHome(static (_, panel) => panel.Run(OpenTalents(panel)));
        else
            PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_FeatureLocked, translate: true);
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
