using System.Numerics;
using Engine;
using Game.UI;

namespace Viewer;

/// <summary>A screen with tabs, a long list and a grid.</summary>
internal sealed class MockShopPanel : Panel
{
    public MockShopPanel() => Content = new Overlay
    {
        Margin = new Edges(160, 60, 160, 60),
        Children =
        [
            new UITabControl
            {
                Tabs =
                [
                    (new UIButtonTab { Text = () => "Gems" }, new MockGridPage()),
                    (new UIButtonTab { Text = () => "Guns" }, new MockListPage()),
                    (new UIButtonTab { Text = () => "Nothing" }, new MockEmptyPage()),
                ],
            },
            new UICloseButton { Anchor = Anchor.TopRight.By(0.6f, 0.6f), Margin = new Edges(0, 64, 0, 0) },
        ],
        Components = [new UITweenScale { FromScale = new Vector2(0.8f), IsFading = true }],
    };

    private sealed class MockGridPage : UIContentTab
    {
        private static readonly string[] Frames = ["common", "uncommon", "rare", "epic", "legendary", "ultimate"];

        public MockGridPage() => Add(new ScrollView
        {
            Anchor = Anchor.Fill,
            Content = new Grid
            {
                Cell = new Vector2(220, 250), Spacing = new Vector2(24), Align = Align.Center,
                Children = [.. Enumerable.Range(0, 18).Select(Card)],
            },
        });

        private static Plate Card(int i) => new(Kit.Row)
        {
            Children =
            [
                new Image($"ui-kit/rarity.{Frames[i % 6]}") { Anchor = Anchor.Top, Margin = new Edges(0, 16, 0, 0), Children = [new Image("icons/gem") { Size = new Vector2(84), At = new Vector2(0, 4) }] },
                new UIBaseButton { Anchor = Anchor.Bottom, Margin = new Edges(0, 0, 0, 18), Height = 72, Width = 180, Icon = () => "icons/gold", IconSize = 44, Text = () => $"{(i + 1) * 100}" },
            ],
        };
    }

    private sealed class MockListPage : UIContentTab
    {
        private readonly List<int> items = [.. Enumerable.Range(1, 1000)];

        public MockListPage() => Add(new ScrollList<int>
        {
            Anchor = Anchor.Fill,
            Items = () => items,
            Spacing = new Vector2(12),
            ReusedRow = slot => new UIListRow
            {
                State = () => slot.Item % 7 == 0 ? RowState.On : slot.Item % 5 == 0 ? RowState.Off : RowState.Plain,
                Parts =
                [
                    new Image("guns/icon.RailGun") { Size = new Vector2(80) },
                    new Label { Text = () => $"Gun {slot.Item}", Style = TextStyle.Button, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
                    new UIBaseButton { Text = () => "Sell", Look = ButtonLook.Danger, Height = 72, Clicked = () => items.Remove(slot.Item) },
                ],
            },
        });
    }

    private sealed class MockEmptyPage : UIContentTab
    {
        public MockEmptyPage() => Add(new UIEmptyState("features-2/info", "Common/Empty"));
    }
}

/// <summary>A window with switches.</summary>
internal sealed class MockSettingsPanel : Panel
{
    private bool music = true;
    private float volume = 0.7f;
    private int language;

    public MockSettingsPanel() => Content = new UIWindow
    {
        TitleText = () => "Settings",
        HasClose = true,
        Width = 760,
        Body = new Column
        {
            Spacing = 24,
            Align = Align.Stretch,
            Children =
            [
                Line("Music", new UIToggle { IsOn = () => music, Switched = on => music = on }),
                Line("Volume", new UISlider { Width = 320, Value = () => volume, Changed = value => volume = value }),
                Line("Language", new UIDropDown { Width = 320, Choices = () => ["English", "Deutsch"], Chosen = () => language, Choose = choice => language = choice }),
                Line("Name", new UITextInput { Width = 320, Hint = () => "Your name", MaxLength = 12 }),
            ],
        },
    };

    private static Row Line(string text, Widget control) => new()
    {
        MinHeight = 80,
        Children = [new Label { Text = () => text, Style = TextStyle.Button, Grow = 1, TextAlign = new Vector2(0, 0.5f) }, control],
    };
}
