using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;
using Column = Engine.Column;

namespace Game.Tests.UI;

/// <summary>A screen from which everything that screens consist of can be reached.</summary>
internal sealed class Playground : Panel
{
    public Playground()
    {
        OverrideBack = true;
        Gold = new UIResourcePanel(EResource.Gold) { Anchor = Anchor.Top };
        Content = new Overlay
        {
            Children =
            [
                Gold,
                new Grid
                {
                    Anchor = Anchor.Fill, Margin = 80, Cell = new Vector2(300, 110), Spacing = new Vector2(10),
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, -200) }],
                    Children =
                    [
                        Button("notice", () => PanelManager.ShowNotice("?").SetConfirmCallback(() => PanelManager.ShowNotice("!", noticeType: ENotice.OnlyYes))),
                        Button("rewards", Reward),
                        Button("leave", () => Run(LeaveFor<Room>())),
                        Button("cannot leave", () => Run(LeaveFor<Room>(_ => throw new OperationCanceledException()))),
                        Button("window", () => PanelManager.Open<Room>()),
                        Button("message", () => MessagePanel.Create().SetUp("Hello", () => { })),
                        Button("toast", () => PanelManager.Open<QuickNoti>(panel => panel.SetUp("Done", isGood: true))),
                        Button("wait", Wait),
                        Button("tip", () => TooltipSystem.Instance.ShowTooltip(Gold, new TooltipData("Gold", "Shiny."))),
                        Button("queue", () => Run(new NotifyQueueShowPanel<Room>(panel => panel.Show(), "room").Notify())),
                        Button("text", () => UIHelper.FloatText("+5", Vector2.Zero)),
                        Button("short", () => PanelManager.Open<Room>(panel =>
                        {
                            panel.Show();
                            panel.TimeOut(0.3f);
                        })),
                    ],
                },
            ],
        };
    }

    public UIResourcePanel Gold { get; }

    private static UIBaseButton Button(string text, Action clicked) => new() { Text = () => text, Clicked = clicked };

    private void Reward()
    {
        IDisposable hold = Gold.Hold();
        PanelManager.ShowRewards([new LootParams("Resource;Gold;5"), new LootParams("Exp;3")]).WhenLeft(() =>
        {
            hold.Dispose();
            Run(Gold.Receive(Vector2.Zero));
        });
    }

    private void Wait()
    {
        WaitingPanel.Show();
        Delay(1, WaitingPanel.Hide);
    }

    private sealed class Room : Panel
    {
        private readonly List<int> items = [.. Enumerable.Range(0, 200)];
        private bool isOn;
        private float volume;
        private int chosen;

        public Room() => Content = new UIWindow
        {
            TitleText = () => $"{items.Count} things",
            HasClose = true,
            Size = new Vector2(1300, 900),
            Body = new UITabControl
            {
                Tabs = [(new UIButtonTab { Text = () => "list" }, ListPage()), (new UIButtonTab { Text = () => "inputs" }, InputPage())],
            },
        };

        private UIContentTab ListPage() => new()
        {
            Children =
            [
                new ScrollList<int>
                {
                    Anchor = Anchor.Fill,
                    Items = () => items,
                    Row = item => new UIListRow
                    {
                        Parts =
                        [
                            new Label { Text = () => $"{item}", Grow = 1 },
                            new UIBaseButton { Text = () => "remove", Clicked = () => items.Remove(item) },
                            new UIBaseButton { Text = () => "add", Clicked = () => items.Insert(0, items.Count + 1000) },
                        ],
                    },
                },
            ],
        };

        private UIContentTab InputPage() => new()
        {
            Children =
            [
                new Column
                {
                    Children =
                    [
                        new UIToggle { IsOn = () => isOn, Switched = on => isOn = on },
                        new UISlider { Width = 400, Value = () => volume, Changed = value => volume = value },
                        new UIDropDown { Choices = () => ["a", "b", "c"], Chosen = () => chosen, Choose = choice => chosen = choice },
                        new UITextInput { Width = 300 },
                        new ScrollList<int>
                        {
                            Size = new Vector2(700, 120), IsHorizontal = true, IsVertical = false, Snaps = true, IsEndless = true, Items = () => items,
                            ReusedRow = slot => new UIBaseButton { Text = () => $"{slot.Item}", Width = 140 },
                        },
                    ],
                },
            ],
        };
    }
}
