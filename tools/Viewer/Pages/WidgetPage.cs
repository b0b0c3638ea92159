using System.Numerics;
using Engine;
using Game.Core;
using Game.UI;

namespace Viewer;

/// <summary>Every widget of the kit in its states.</summary>
internal sealed class WidgetPage : Page
{
    private bool isOn = true;
    private float volume = 0.6f;
    private int chosen = 1;

    public override string Address => "Widgets";

    public override string Shows => "the kit of which all screens are made, in its states; Widgets/de in German";

    public override void Build(SceneObject root, string address)
    {
        if (address.EndsWith("/de", StringComparison.Ordinal))
            Host.Current.Get<Localization>().Choose(Languages.German);

        Canvas canvas = root.Add(PanelManager.CreateCanvas());
        canvas.Add(new Fill(Color.Hex("2E7C8C"), Color.Hex("9CC7A4")));
        canvas.Add(new Column
        {
            Anchor = Anchor.Fill, Padding = 40, Spacing = 30, Align = Align.Start,
            Children = [Buttons(), Counters(), Inputs(), Rows()],
        });
    }

    private static Row Buttons() => new()
    {
        Spacing = 20,
        Children =
        [
            new UIBaseButton { Look = ButtonLook.Primary, Key = "Common/OK" },
            new UIBaseButton { Key = "Common/Yes" },
            new UIBaseButton { Look = ButtonLook.Danger, Text = () => "Sell" },
            new UIBaseButton { Look = ButtonLook.Violet, Text = () => "Menu", Icon = () => "icons/menu.shop", IconSize = 60 },
            new UIBaseButton { Text = () => "Not yet", IsEnabled = () => false, Icon = () => "icons/gem", IconSize = 60 },
            new UIBaseButton { Text = () => "Herausforderung annehmen", Width = 300 },
            new UICloseButton(),
        ],
    };

    private static Row Counters() => new()
    {
        Spacing = 50,
        Padding = new Edges(30, 0),
        Children =
        [
            new UIPill { Icon = () => "icons/energy", Text = () => "26 / 30", More = () => { } },
            new UIPill { Icon = () => "icons/gold", Text = () => $"{48_200.0.AsScore()}" },
            new UIProgressBar { Width = 300, Amount = () => 0.62f, Text = () => "620 / 1,000" },
            new UIProgressBar(Kit.BarHealth) { Width = 200, Amount = () => 0.1f },
            new UICountdown { End = () => new DateTime(2026, 1, 6, 10, 0, 0) },
        ],
    };

    private Row Inputs() => new()
    {
        Spacing = 40,
        Children =
        [
            new UIToggle { IsOn = () => isOn, Switched = on => isOn = on },
            new UIToggle { IsOn = () => !isOn, Switched = on => isOn = !on },
            new UISlider { Width = 300, Value = () => volume, Changed = value => volume = value },
            new UITextInput { Width = 320, Hint = () => "Your name" },
            new UIDropDown { Width = 320, Choices = () => ["English", "Deutsch", "Latin"], Chosen = () => chosen, Choose = choice => chosen = choice },
        ],
    };

    private static Row Rows() => new()
    {
        Spacing = 30,
        Align = Align.Start,
        Children =
        [
            new Column
            {
                Spacing = 12, Width = 620, Align = Align.Stretch,
                Children = [ListRow(RowState.Plain), ListRow(RowState.On), ListRow(RowState.Off)],
            },
            new UIWindow
            {
                Title = "Notice/Title", HasClose = true, Width = 560, Height = 400, Margin = new Edges(0, 40, 0, 0),
                Body = new UIEmptyState("features-2/lock", "Common/Empty"),
            },
        ],
    };

    private static UIListRow ListRow(RowState state) => new()
    {
        State = () => state,
        Parts =
        [
            new Image("icons/gold") { Size = new Vector2(72) },
            new Label { Text = () => $"{state}", Style = TextStyle.Button, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
            new UIBaseButton { Text = () => "Claim", Height = 72, IsEnabled = () => state != RowState.Off },
        ],
    };
}
