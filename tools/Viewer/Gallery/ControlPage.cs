/*
 * Lays out samples of the game's controls in six rows, for looking at and trying out. Most values
 * are given as functions, which lets a control ask for its state again instead of keeping a copy.
 * The controls in Inputs write back into the fields of this page, and those in Windows open
 * panels; the other rows mostly show fixed values.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Meta;
using Game.UI;

namespace Viewer;

/// <summary>Buttons, counters, inputs and windows.</summary>
internal sealed class ControlPage : UIContentTab
{
    private static readonly string[] Languages = ["English", "Deutsch", "Latin"];

    /// <summary>
    /// Shared by two toggles, the second of which shows and writes the opposite. Switching either
    /// one therefore turns the other as well.
    /// </summary>
    private bool isOn = true;
    /// <summary>
    /// The slider's position as a share: 0.6 of the way at first.
    /// </summary>
    private float volume = 0.6f;
    /// <summary>
    /// An index into Languages, so the list starts with "Deutsch" chosen. It does not change the
    /// program's language.
    /// </summary>
    private int chosen = 1;

    /// <summary>
    /// Inputs is the only row made by an instance method, because its controls read and change this
    /// page's fields.
    /// </summary>
    public ControlPage() => Add(new Column
    {
        Anchor = Anchor.Fill,
        Spacing = 28,
        Align = Align.Start,
        Children = [Buttons(), MenuButtons(), Counters(), Inputs(), Disabled(), Windows()],
    });

    /// <summary>
    /// Varies one thing at a time: the look, an icon, a locked state, a fixed width for a text of
    /// any length, and a lower height.
    /// </summary>
    private static Row Buttons() => new()
    {
        Spacing = 18,
        Children =
        [
            new UIBaseButton { Look = ButtonLook.Primary, Key = "Common/Claim" },
            new UIBaseButton { Key = "Common/Resume" },
            new UIBaseButton { Look = ButtonLook.Danger, Key = "Pause/Quit" },
            new UIBaseButton { Look = ButtonLook.Violet, Key = "Common/Back", Icon = () => "icons/menu.shop", IconSize = 60 },
            new UIBaseButton { Key = "Common/Locked", IsEnabled = () => false, Icon = () => "icons/gem", IconSize = 60 },
            new UIBaseButton { Key = "Notice/Notice.FeatureLocked", Width = 300 },
            new UIBaseButton { Key = "Common/Free", Height = 72 },
            new UICloseButton(),
        ],
    };

    /// <summary>
    /// The badge is a child of the tile and is anchored to its top right corner, so it goes where
    /// the tile goes. The pill at the end has only a least width and can grow with its label, which
    /// keeps 30 units free on either side.
    /// </summary>
    private static Row MenuButtons() => new()
    {
        Spacing = 40,
        Children =
        [
            new UIMenuButton { Picture = () => "icons/menu.shop", Title = "Common/Play" },
            new UIMenuButton { Picture = () => "features/Talent", Title = "Common/Locked", IsEnabled = () => false },
            new UITileButton { Picture = () => "icons/menu.quest", Title = "Common/Max", Children = [new Image(Kit.Badge) { Anchor = Anchor.TopRight.By(0.65f, 0.65f) }] },
            new UIOfferButton { Frame = "epic", Picture = () => "icons/gem", Title = "Common/Epic", End = () => new DateTime(2026, 1, 6, 10, 0, 0) },
            new Plate(Kit.Pill) { Height = 56, MinWidth = 200, Children = [new Label { Key = "Common/LevelMax", Style = TextStyle.Label, Margin = new Edges(30, 0) }] },
        ],
    };

    /// <summary>
    /// Bars take a share of 1, and their text is set apart from it: 0.62 has to be matched by hand
    /// with "620 / 1,000". The last bar reads the clock instead, a quarter for each second before
    /// Within(1) is applied. Only the first pill has a More action, and that does nothing.
    /// </summary>
    private static Row Counters() => new()
    {
        Spacing = 50,
        Padding = new Edges(30, 10, 0, 0),
        Children =
        [
            new UIPill { Icon = () => "icons/energy", Text = () => "26 / 30", More = () => { } },
            new UIPill { Icon = () => "icons/gold", Text = () => $"{48_200.0.AsScore()}" },
            new UIProgress { Width = 300, Amount = () => 0.62f, Text = () => "620 / 1,000" },
            new UIProgress(Kit.BarHealth) { Width = 200, Amount = () => 0.1f },
            new UIProgress(Kit.BarLevel) { Width = 200, Amount = () => (RealTime.Now / 4).Within(1) },
        ],
    };

    /// <summary>
    /// The toggles, the slider and the drop-down list each pair a function that reads a field with
    /// one that writes it; without the second, a change would not show. The second text field
    /// begins with markup as its content and always counts as wrong, to show both cases.
    /// </summary>
    private Row Inputs() => new()
    {
        Spacing = 36,
        Children =
        [
            new UIToggle { IsOn = () => isOn, Switched = on => isOn = on },
            new UIToggle { IsOn = () => !isOn, Switched = on => isOn = !on },
            new UISlider { Width = 280, Value = () => volume, Changed = value => volume = value },
            new UITextInput { Width = 300, Hint = () => "Your name" },
            new UITextInput { Width = 200, Value = "<color=red>?", IsWrong = () => true },
            new UIDropDown { Width = 300, Choices = () => Languages, Chosen = () => chosen, Choose = choice => chosen = choice },
        ],
    };

    /// <summary>
    /// Shows controls in their disabled state, with fixed values in place of this page's fields, so
    /// that nothing here depends on the row of inputs.
    /// </summary>
    private static Row Disabled()
    {
        // One function for the whole row, as IsEnabled asks for a function and not for a value.
        Func<bool> never = static () => false;
        return new Row
        {
            Spacing = 36,
            Children =
            [
                new UIToggle { IsOn = () => true, Switched = _ => { }, IsEnabled = never },
                new UISlider { Width = 280, Value = () => 0.4f, IsEnabled = never },
                new UITextInput { Width = 300, Value = "Ember", IsEnabled = never },
                new UIDropDown { Width = 300, Choices = () => Languages, IsEnabled = never },
                new UIPlusButton { IsEnabled = never },
                new UICloseButton { IsEnabled = never },
                new UITileButton { Picture = () => "icons/menu.guild", Title = "Common/Locked", IsEnabled = never },
                new UIOfferButton { Frame = "rare", Picture = () => "icons/gem", Title = "Common/Locked", IsEnabled = never },
            ],
        };
    }

    /// <summary>
    /// Each button opens its window anew when clicked. "Missing" asks for a panel by an address
    /// instead of a type, to show what happens when there is none. The notice passes a whole
    /// sentence as its key and has it translated.
    /// </summary>
    private static Row Windows() => new()
    {
        Spacing = 18,
        Children =
        [
            Opens("Notice", () => PanelManager.ShowNotice("Notice/You will lose all data if you quit game!", translate: true)),
            Opens("Message", () => MessagePanel.Create().SetUp("Nothing to worry about.")),
            Opens("Toast", () => PanelManager.Open<QuickNoti>(panel => panel.SetUp("Copied!", isGood: true))),
            Opens("Waiting", () => WaitingPanel.Show()),
            Opens("Missing", () => PanelManager.Create("Panel/UINoSuchPanel", static panel => panel.Show())),
            Opens("Shop", static () => PanelManager.Open<UIShopPanel>()),
        ],
    };

    /// <summary>
    /// The text is shown as it is, without a key. The action is only stored here, so building the
    /// page opens nothing.
    /// </summary>
    private static UIBaseButton Opens(string text, Action clicked) => new() { Look = ButtonLook.Violet, Height = 72, Text = () => text, Clicked = clicked };
}
