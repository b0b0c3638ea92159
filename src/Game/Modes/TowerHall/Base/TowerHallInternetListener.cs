using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The base requires an internet connection. When it is lost, a notice is shown, and closing it loads the home screen.</summary>
public sealed class TowerHallInternetListener(AutomaticInternetCheckerService internet) : Component
{
    protected override void OnEnabled()
    {
        internet.OnConnectionStatusChange += OnConnectionStatusChange;
        Undo(() => internet.OnConnectionStatusChange -= OnConnectionStatusChange);
    }

    private static void OnConnectionStatusChange(bool isConnected)
    {
        if (!isConnected)
            PanelManager.ShowNotice(LocalizeText.GetLocalize("Notice/Notice.NotReachInternet"), noticeType: ENotice.OnlyYes).OnClosed += TowerHallScene.LeaveTowerHall;
    }
}
