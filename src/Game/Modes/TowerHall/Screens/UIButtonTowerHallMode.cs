using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The home screen's way to the base. It names the world that opens it, and shows when there is no connection.</summary>
public static class UIButtonTowerHallMode
{
    public static UIButtonFeature Create()
    {
        TowerHallUnlockable unlock = new();
        AutomaticInternetCheckerService internet = Host.Current.Get<AutomaticInternetCheckerService>();
        FilledText hint = new("Notice/Title_UnlockAtDungeon");
        UITileButton tile = new();
        tile.Add(new Label
        {
            Name = "LockText", Text = () => hint.With(unlock.Dungeon + 1), Style = TextStyle.Number with { Size = 21 }, Width = 108, Wraps = true, IsShown = () => !unlock.Validate(),
        });
        tile.Add(new Image("hall-button/offline") { Name = "Offline", Size = new Vector2(54), Anchor = Anchor.TopLeft.By(0.2f, 0.8f), IsShown = () => unlock.Validate() && !internet.Connected });

        return new UIButtonFeature(EFeature.TowerHall, tile)
        {
            Components = [unlock],
            News = Host.Current.Create<TowerHallNotifyCondition>(),
            Open = home => Enter(home, internet.Connected),
        };
    }

    private static async Task Enter(Panel home, bool isConnected)
    {
        if (!isConnected)
        {
            PanelManager.ShowNotice("Notice/Notice.NotReachInternet", translate: true, ENotice.OnlyYes);
            return;
        }

        home.TouchMode = TouchMode.Blocked;
        await home.HideByTransitions();
        await LevelStarter.Instance.LoadScene(SceneKey.TOWERHALL_DESIGN);
    }
}
