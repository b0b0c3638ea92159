using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.App;

/// <summary>Holds back a program that is too old to play on: only a readable, higher number does.</summary>
public sealed class VersionCheck(RemoteConfigHandler config, OpenStorePage store)
{
    /// <summary>Nobody has told of a newer one.</summary>
    public bool IsLatestVersion => BuildNumber.Current >= Latest;

    private int Latest => config.GetValue(RemoteConfigKey.latest_version)?.Int ?? 0;

    /// <summary>Asks for the update again and again; completes when there is nothing to ask for.</summary>
    public async Task CheckNewVersionGame(Owner owner)
    {
        Logger.Log($"Old Version: {BuildNumber.Current} ---- New Version: {Latest}");
        while (!IsLatestVersion)
        {
            UINoticePanel notice = PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_ForceUpdate, translate: true, ENotice.OnlyYes);
            notice.SetTitle(LocalizeText.GetLocalize(LocalizeKey.NoticeKey._Notice_Title_ForceUpdate));
            notice.SetConfirmCallback(OnForceUpdate);
            LoadingScreen.Instance?.Hide();
            await owner.Until(() => notice.IsGone);
        }
    }

    private void OnForceUpdate()
    {
        if (store.HasStore)
            store.OpenPage();
    }
}
