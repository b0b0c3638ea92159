/*
 * Shows the title screen: a greeting, an id line, and either a spinner or two buttons. The texts
 * and the button state are plain fields that the controls read through delegates, so SetText,
 * SetID and ShowBtn change a screen that is already built. The play button closes the panel; the
 * account button opens an AccountPanel and hands it OnSignedIn, which greets the user again and
 * closes this panel.
 */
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
    /// <summary>
    /// Nothing here sets it back to false, so once ShowBtn has run the spinner stays hidden and the
    /// buttons stay.
    /// </summary>
    private bool hasButtons;

    public SignInPanel(Authentication accounts)
    {
        this.accounts = accounts;
        OverrideBack = true;
        // Index 0 inserts ahead of the panel's other children; the next call puts the bottom fill
        // ahead of this one in turn.
        Add(new Fill(TextStyle.Ink.WithAlpha(0.7f), TextStyle.Ink.WithAlpha(0)) { Anchor = Anchor.TopEdge, Height = 420, Components = [new UITweenFadeMove()] }, index: 0);
        // The colours are swapped against the top fill, so that the dark ends of both lie at the
        // edges of the screen.
        Add(new Fill(TextStyle.Ink.WithAlpha(0), TextStyle.Ink) { Anchor = Anchor.BottomEdge, Height = 480, Components = [new UITweenFadeMove()] }, index: 0);
        Content = new Overlay { Components = [new UITweenFadeMove()], Children = [Logo(), Greeting()] };
    }

    public void SetText(string text) => title = text;

    public void SetID(string text) => id = text;

    public void ShowBtn() => hasButtons = true;

    /// <summary>Writes the welcome and the id of a user, or says that there is none.</summary>
    public void Greet(Account? user, string welcomeKey = LocalizeKey.AccountKey._Welcome)
    {
        // An anonymous user is welcomed with the localized word for a player instead of
        // DisplayName. Without a user, welcomeKey is ignored.
        SetText(user == null
            ? LocalizeText.GetLocalize(LocalizeKey.AccountKey._NoUser)
            : LocalizeText.GetLocalize(welcomeKey, user.IsAnonymous ? LocalizeText.GetLocalize(LocalizeKey.AccountKey._Player) : user.DisplayName));
        // Without a user the id line shows the literal word null.
        SetID(LocalizeText.GetLocalize(LocalizeKey.AccountKey._Id, user?.Id ?? "null"));
    }

    private static Row Logo() => new()
    {
        Anchor = Anchor.Top,
        Margin = new Edges(0, 32, 0, 0),
        Spacing = 28,
        Children =
        [
            new Image("emblem/badge") { Height = 220 },
            new Label { Key = LocalizeKey.AccountKey._GameTitle, Style = TextStyle.Huge with { Size = 128, Color = TextStyle.Critical.Color } },
        ],
    };

    /// <summary>
    /// Called once, from the constructor, while title and id are still empty. The labels take
    /// delegates for that reason: a plain string would freeze the empty text.
    /// </summary>
    private Column Greeting() => new()
    {
        Anchor = Anchor.Bottom,
        Margin = new Edges(0, 0, 0, Kit.EdgeMargin),
        Spacing = 10,
        Children =
        [
            new Label { Text = () => title, Style = TextStyle.Title, MaxWidth = 1200 },
            new Row
            {
                Height = 150,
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
            new Label { Text = () => id, Style = TextStyle.Small, Height = 32 },
        ],
    };

    /// <summary>
    /// Leaves this panel open, so the title screen is still there if the callback does not come.
    /// </summary>
    private void OpenAccount() => PanelManager.Create<AccountPanel>().SetUp(OnSignedIn);

    private void OnSignedIn()
    {
        // Reads the user when the callback runs, not when the account panel was opened, so the
        // greeting names whoever is signed in by then.
        Greet(accounts.User, LocalizeKey.CommonKey._Welcome);
        Close();
    }
}
