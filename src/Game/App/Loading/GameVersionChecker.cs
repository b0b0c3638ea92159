using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.App;

/// <summary>Checks whether the program is too old. A missing or unreadable version number is ignored.</summary>
public sealed class GameVersionChecker(RemoteConfigHandler config, OpenStorePage store)
{
    /// <summary>Whether no newer version is known.</summary>
    public bool IsLatestVersion => BuildNumber.BundleVersion >= Latest;

    private int Latest => config.GetValue(RemoteConfigKey.latest_version)?.Int ?? 0;

    /// <summary>Asks the player to update until the version is current. Completes at once if it already is.</summary>
    public async Task CheckNewVersionGame(Owner owner)
    {
        Logger.Log($"Old Version: {BuildNumber.BundleVersion} ---- New Version: {Latest}");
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
