/*
 * Lets the player answer a demo sign-in with a name, either picked from a list of known identities
 * or typed into a field. The constructor builds the window once, around delegates that read the
 * current provider, names and typed text; Show swaps those fields and opens the panel. Both ways
 * to answer end in Choose, which stores ChosenName and closes, while the cancel button closes
 * without storing anything.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>The demo providers' dialog: the player picks a known identity or types a new name.</summary>
public sealed class UIDemoSignInPanel : Panel
{
    private const float RowHeight = 88;
    private const float RowSpacing = 12;
    /// <summary>
    /// With four or more names the fourth row is cut in half, a hint that the list scrolls.
    /// </summary>
    private const float MostRows = 3.5f;

    private readonly UIWindow window;
    private readonly ScrollList<string> list;
    private readonly UITextInput input;
    private ESignInProvider provider;
    private IReadOnlyList<string> names = [];
    /// <summary>
    /// Holds the cleaned text, so the Continue button's check and the name it hands to Choose are
    /// the same value.
    /// </summary>
    private string typed = "";

    public UIDemoSignInPanel()
    {
        // Items and IsShown read the names field at each call, so Show can replace the list
        // without rebuilding the row source.
        list = new ScrollList<string> { Items = () => names, Row = Identity, Spacing = new Vector2(RowSpacing), IsShown = () => names.Count > 0 };
        input = new UITextInput
        {
            MaxLength = DemoSignIn.LongestName,
            Allows = DemoSignIn.IsAllowed,
            Hint = static () => LocalizeText.GetLocalize(LocalizeKey.AccountKey._NameHint),
            Changed = text => typed = DemoSignIn.CleanName(text),
        };
        Content = window = new UIWindow
        {
            Title = provider.TitleKey,
            Width = 820,
            Body = new Column
            {
                Spacing = Kit.Gap,
                Align = Align.Stretch,
                Children =
                [
                    new Row
                    {
                        Spacing = 24,
                        Margin = new Edges(8, 8, 8, 0),
                        Children =
                        [
                            new Image { Sprite = () => provider.Badge, Size = new Vector2(112) },
                            new Label { Key = LocalizeKey.AccountKey._DemoNote, Style = TextStyle.Body, Wraps = true, Width = 590, TextAlign = new Vector2(0, 0.5f) },
                        ],
                    },
                    list,
                    new Label { Key = LocalizeKey.AccountKey._NewName, Style = TextStyle.Label, TextAlign = new Vector2(0, 0.5f) },
                    new UIKeyboardField(input) { Name = "FieldName" },
                    new Row
                    {
                        Spacing = Kit.Gap,
                        Spread = Align.Center,
                        Children =
                        [
                            new UIBaseButton { Name = "ButtonIdentityCancel", Key = LocalizeKey.StoreKey._Cancel, MinWidth = 260, Clicked = Close },
                            new UIBaseButton
                            {
                                Name = "ButtonIdentityNew",
                                Key = LocalizeKey.AccountKey._Continue,
                                Look = ButtonLook.Primary,
                                IsDefault = true,
                                MinWidth = 260,
                                IsEnabled = () => typed != "",
                                WhyNot = static () => LocalizeKey.AccountKey._NameMissing,
                                Clicked = () => Choose(typed),
                            },
                        ],
                    },
                ],
            },
        };
    }

    public override bool IsAboveWaiting => true;

    /// <summary>Null when the player has cancelled.</summary>
    public string? ChosenName { get; private set; }

    public void Show(ESignInProvider provider, IReadOnlyList<string> names)
    {
        (this.provider, this.names) = (provider, names);
        // The window got its title as a plain value at construction, so it has to be set again
        // here; the badge is read through a delegate and follows the provider by itself.
        window.Title = provider.TitleKey;
        // Each row counts with one spacing: 2 names give 2 * (88 + 12) = 200, and 10 names stop at
        // 3.5 * 100 = 350.
        list.Height = Math.Min(names.Count, MostRows) * (RowHeight + RowSpacing);
        Show();
        input.BeginTyping();
    }

    /// <summary>
    /// The row captures its own name, so a click passes it on as listed, without CleanName.
    /// </summary>
    private UIBaseButton Identity(string name) => new() { Name = $"ButtonIdentity_{name}", Look = ButtonLook.Violet, Height = RowHeight, Text = () => name, Clicked = () => Choose(name) };

    private void Choose(string name)
    {
        // Only an open panel takes an answer; a call after it has closed leaves ChosenName as it
        // was.
        if (IsOpen)
            ChosenName = name;
        Close();
    }
}
