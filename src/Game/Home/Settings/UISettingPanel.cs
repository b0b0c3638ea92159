using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Home;

/// <summary>The settings, with the account, the user id and the version.</summary>
public sealed class UISettingPanel : Panel
{
    private readonly Authentication accounts;

    public UISettingPanel(Authentication accounts, CloudSaveController cloud, ConfigDataHandler config, OpenStorePage store, Localization language)
    {
        this.accounts = accounts;
        bool isTester = config.GetConfig().testerIds!.Contains(Id);
        string versionText = $"V{BuildNumber.BundleVersion}";

        Content = new UIWindow
        {
            Title = "Common/Settings",
            HasClose = true,
            MinWidth = 1140,
            Body = new Column
            {
                Spacing = 16,
                Align = Align.Stretch,
                Margin = new Edges(16, 12, 16, 0),
                Children =
                [
                    .. Enum.GetValues<ESettingButton>().Select(static setting => new UISettingsItem(setting)),
                    new UILanguagePanel(language),
                    new UIAccountButtons(accounts, cloud),
                    new Row
                    {
                        Spacing = 20,
                        Margin = new Edges(8, 10, 8, 0),
                        Children =
                        [
                            new Label
                            {
                                Text = () => isTester ? $"TEST: {Id}" : LocalizeText.GetLocalize(LocalizeKey.AccountKey._Id, Id),
                                Style = TextStyle.Small, Grow = 1, TextAlign = new Vector2(0, 0.5f), IsShown = () => Id != "",
                            },
                            new UIBaseButton
                            {
                                Name = "ButtonCopyId",
                                Key = "Account/Copy",
                                Look = ButtonLook.Violet,
                                Height = 64,
                                MinWidth = 150,
                                Clicked = CopyIdOnClicked,
                                IsShown = () => Id != "",
                            },
                            new UIBaseButton
                            {
                                Name = "ButtonSupport",
                                Key = "Account/Support",
                                Look = ButtonLook.Violet,
                                Height = 64,
                                MinWidth = 150,
                                Clicked = store.ContactSupport,
                                IsShown = () => store.HasSupport,
                            },
                            new Label { Text = () => versionText, Style = TextStyle.Small },
                        ],
                    },
                ],
            },
        };
    }

    private string Id => accounts.User?.Id ?? "";

    private void CopyIdOnClicked()
    {
        Host.Current.Window.Clipboard = Id;
        PanelManager.Open<QuickNoti>(static panel => panel.SetUp(LocalizeText.GetLocalize(LocalizeKey.NoticeKey._Notice_IdCopied), isGood: true));
    }
}
