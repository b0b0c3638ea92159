using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.Modes;

/// <summary>The base needs a connection: when it is lost, the player is told and then sent home.</summary>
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
