using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>The title screen. It greets the user, and lets a guest link an account or play at once.</summary>
public sealed class SignInPanel : Panel
{
    private readonly Authentication accounts;
    private string title = "";
    private string id = "";
    private bool hasButtons;

    public SignInPanel(Authentication accounts)
    {
        this.accounts = accounts;
        OverrideBack = true;
        Add(new Fill(TextStyle.Ink.WithAlpha(0.25f), TextStyle.Ink.WithAlpha(0.85f)), index: 0);
        Content = new Column
        {
            Spacing = 16,
            Components = [new UITweenFadeMove()],
            Children =
            [
                new Image("emblem/badge") { Height = 400 },
                new Label { Key = LocalizeKey.AccountKey._GameTitle, Style = TextStyle.Huge with { Size = 120, Color = TextStyle.Critical.Color } },
                new Label { Text = () => title, Style = TextStyle.Title, Margin = new Edges(0, 20, 0, 0), MaxWidth = 1200 },
                new Label { Text = () => id, Style = TextStyle.Small with { Size = 24, Outline = 0.1f }, Height = 36 },
                new Row
                {
                    Height = 160,
                    Spacing = 32,
                    Children =
                    [
                        new Image(Kit.Rays) { Size = new Vector2(120), Components = [new Spinner { DegreesPerSecond = 120 }], IsShown = () => !hasButtons },
                        new UIBaseButton
                        {
                            Name = "ButtonSignInAccount", Key = LocalizeKey.AccountKey._Title, Icon = static () => "online/cloud", IconSize = 64,
                            Size = new Vector2(340, 120), Clicked = OpenAccount, IsShown = () => hasButtons,
                        },
                        new UIBaseButton
                        {
                            Name = "ButtonSignInPlay", Key = LocalizeKey.CommonKey._Play, Look = ButtonLook.Primary, IsDefault = true,
                            Size = new Vector2(440, 150), Clicked = Close, IsShown = () => hasButtons,
                        },
                    ],
                },
            ],
        };
    }

    public void SetText(string text) => title = text;

    public void SetID(string text) => id = text;

    public void ShowBtn() => hasButtons = true;

    /// <summary>Writes the welcome and the id of a user, or says that there is none.</summary>
    public void Greet(Account? user)
    {
        SetText(user == null
            ? LocalizeText.GetLocalize(LocalizeKey.AccountKey._NoUser)
            : LocalizeText.GetLocalize(LocalizeKey.CommonKey._Welcome, user.IsAnonymous ? LocalizeText.GetLocalize(LocalizeKey.AccountKey._Player) : user.DisplayName));
        SetID(LocalizeText.GetLocalize(LocalizeKey.AccountKey._Id, user?.Id ?? "null"));
    }

    private void OpenAccount() => PanelManager.Create<AccountPanel>().SetUp(OnSignedIn);

    private void OnSignedIn()
    {
        Greet(accounts.User);
        Close();
    }
}
