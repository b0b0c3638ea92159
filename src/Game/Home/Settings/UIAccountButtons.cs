using Game.Core;
using Game.Online;
using Game.UI;

namespace Game.Home;

/// <summary>The settings' row for account, cloud save, logging out and privacy.</summary>
internal sealed class UIAccountButtons : Row
{
    private readonly Authentication accounts;
    private readonly CloudSaveController cloud;

    public UIAccountButtons(Authentication accounts, CloudSaveController cloud)
    {
        (this.accounts, this.cloud) = (accounts, cloud);
        Spacing = 16;

        // The services own the flows that wait behind the overlay, so it is hidden even if the settings are closed meanwhile.
        Children =
        [
            Button("ButtonAccount", LocalizeKey.AccountKey._Title, "online/provider.a", OpenAccount),
            Button("ButtonCloudSave", LocalizeKey.CloudKey._Title, "online/cloud", () => cloud.Run(OpenSave())),
            Button("ButtonPrivacy", LocalizeKey.PrivacyKey._Title, "online/privacy", GDPRHandler.ShowDialog),
            new UIBaseButton
            {
                Name = "ButtonLogOut", Key = LocalizeKey.AccountKey._LogOut, Look = ButtonLook.Danger, Height = 80,
                IsShown = () => accounts.IsLoginWithProvider, Clicked = () => accounts.Run(Logout()),
            },
        ];
    }

    private static UIBaseButton Button(string name, string key, string icon, Action clicked) =>
        new() { Name = name, Key = key, Icon = () => icon, IconSize = 46, Height = 80, Grow = 1, Clicked = clicked };

    private void OpenAccount() => PanelManager.Create<AccountPanel>().SetUp(OnSignedIn);

    /// <summary>A player who stays in the game gets the cloud check that the next start would have made.</summary>
    private void OnSignedIn()
    {
        RestartPanel restart = PanelManager.Create<RestartPanel>();
        restart.OnClosed += () => cloud.Run(cloud.ValidateAndSave());
        restart.SetUp();
    }

    private async Task OpenSave()
    {
        if (accounts.User is { IsAnonymous: true })
        {
            OpenAccount();
            return;
        }

        Panel? settings = FindAbove<Panel>();
        WaitingPanel.Show();
        EStatus status = await cloud.Validate();
        WaitingPanel.Hide();
        if (settings is not { IsOpen: true })
            return;

        if (status == EStatus.Normal)
        {
            PanelManager.Create<UICloudSavePanel>().SetUp(cloud.Local);
            settings.Close();
        }
        else
        {
            cloud.ShowProblem();
        }
    }

    private async Task Logout()
    {
        WaitingPanel.Show();
        bool isLoggedOut = await accounts.LogOut();
        WaitingPanel.Hide();
        if (IsAlive)
            PanelManager.Create<UIMessagePanel>().SetUp(LocalizeText.GetLocalize(isLoggedOut ? LocalizeKey.AccountKey._LoggedOut : LocalizeKey.AccountKey._Failed));
    }
}
