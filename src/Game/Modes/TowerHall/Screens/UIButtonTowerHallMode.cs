/*
 * Builds the home tile and handles its opening. One TowerHallUnlockable serves both the tile and
 * the button's components, and the connection is read anew at each click, so Enter decides on the
 * current state.
 */
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The home screen's button for the player's base.</summary>
public static class UIButtonTowerHallMode
{
    public static UIButtonFeature Create()
    {
        TowerHallUnlockable unlock = new();
        AutomaticInternetCheckerService internet = Host.Current.Get<AutomaticInternetCheckerService>();
        return new UIButtonFeature(EFeature.TowerHall, new UIOnlineTileButton(unlock, () => !internet.Connected))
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

        // Touches are blocked before the first wait, so another tap during the transition cannot
        // start a second load.
        home.TouchMode = TouchMode.Blocked;
        await home.HideByTransitions();
        await LevelStarter.Instance.LoadScene(SceneKey.TOWERHALL_DESIGN);
    }
}
