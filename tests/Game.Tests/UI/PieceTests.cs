using System.Numerics;
using Game.UI;

namespace Game.Tests.UI;

public sealed class PieceTests : IDisposable
{
    private readonly ScreenFixture screen = new();
    private readonly List<string> calls = [];

    private Widget Canvas => (Widget)screen.Manager.Object;

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Selecting_a_tab_shows_its_page_and_ends_flows_of_the_others()
    {
        UITabControl control = new()
        {
            Tabs = [(new UIButtonTab { Text = () => "A" }, new TestPage(calls, "A")), (new UIButtonTab { Text = () => "B" }, new TestPage(calls, "B"))],
            OnChangeTabButton = button => calls.Add("changed"),
        };
        Canvas.Add(control);
        screen.Host.Run(0.25);
        Assert.Equal(["A shown", "changed", "A works", "A works"], calls);

        calls.Clear();
        screen.Tap(control.Buttons[1]);
        screen.Host.Run(0.1);
        Assert.Equal(["B shown", "changed", "B works"], calls);
        Assert.Equal([false, true], control.Buttons.Select(button => button.IsSelected));
        Assert.Equal([false, true], control.Pages.Select(page => page.IsActive));

        calls.Clear();
        control.SetTab(1);
        Assert.Equal(["B shown", "changed"], calls);
        Assert.Same(control.Pages[0], control.GetContentTab<TestPage>(out UIButtonTab? tab));
        Assert.Same(control.Buttons[0], tab);
    }

    [Fact]
    public void A_group_that_is_laid_out_once_leaves_a_gap_for_a_hidden_child()
    {
        Widget first = new() { Size = new Vector2(50) };
        Widget second = new() { Size = new Vector2(50) };
        Canvas.Add(new Column { Components = [new AutoDisableLayoutGroup()], Children = [first, second] });
        screen.Host.Run(0.1);
        first.SetActive(false);

        Assert.Equal(new Vector2(0, -25), second.ToScreen(default));
    }

    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(0.2, "00:01")]
    [InlineData(3599.2, "01:00:00")]
    [InlineData(83405, "23:10:05")]
    [InlineData(86399.2, "1d 00h")]
    public void A_clock_shows_its_last_second_until_the_time_is_over(double seconds, string text) =>
        Assert.Equal(text, new ClockText(TimeSpan.FromSeconds(seconds)).ToString());

    [Fact]
    public void A_red_dot_lies_on_the_corner_of_a_button_with_any_padding()
    {
        TestMark mark = new();
        UIBaseButton button = new() { Text = () => "News", Padding = new Edges(60, 30), Children = [mark] };
        Canvas.Add(button);
        screen.Host.Run(0.1);

        Assert.InRange(Vector2.Distance(mark.ToScreen(mark.Area.Centre), button.ToScreen(button.Area.Max)), 0, 10);
    }

    [Fact]
    public void Button_returns_to_its_exact_scale_after_a_press()
    {
        UIBaseButton button = new() { Text = () => "?", Clicked = () => calls.Add("click") };
        UIButtonScalable feel = button.Get<UIButtonScalable>();
        button.Add(new UIButtonDoubleTapListener { Tapped = () => calls.Add("double") });
        Canvas.Add(button);
        screen.Host.Run(0.6);
        Vector2 corner = button.ToScreen(button.Area.Max);

        screen.Tap(button);
        screen.Tap(button);
        screen.Host.Run(0.1);
        Assert.NotEqual(corner, button.ToScreen(button.Area.Max));
        screen.Host.Run(1.2);
        Assert.Equal(corner, button.ToScreen(button.Area.Max));
        Assert.Equal(["click", "click", "double"], calls);
        Assert.True(feel.IsAlive);
    }

    [Fact]
    public void Button_returns_to_its_scale_after_a_click_within_one_frame()
    {
        UIBaseButton button = new() { Text = () => "?" };
        Canvas.Add(button);
        screen.Host.Run(0.6);
        Vector2 corner = button.ToScreen(button.Area.Max);
        Vector2 pixel = Screens.Current.ToWindow(button.ToScreen(button.Area.Centre));

        screen.Host.Input.Report(new InputEvent(InputKind.PointerDown, 0, pixel));
        screen.Host.Input.Report(new InputEvent(InputKind.PointerUp, 0, pixel));
        screen.Host.Run(1.2);

        Assert.Equal(corner, button.ToScreen(button.Area.Max));
    }

    [Fact]
    public void Animated_button_acts_once_after_its_wobble()
    {
        ImageButtonAnimation animation = new() { OnClick = () => calls.Add("click"), OnClickFailed = () => calls.Add("failed") };
        TextStateHandler state = new() { LockColor = Color.Black, UnlockColor = Color.White, CurrentColor = Color.Hex("FF0000") };
        Widget button = new() { Size = new Vector2(100), Components = [animation], Children = [new Label { Text = () => "x", Components = [state] }] };
        Canvas.Add(button);
        screen.Host.Frame();

        screen.Tap(button);
        screen.Tap(button);
        Assert.Empty(calls);
        screen.Host.Run(0.3);
        Assert.Equal(["click"], calls);

        animation.SetInteract(false);
        screen.Tap(button);
        Assert.Equal(["click", "failed"], calls);
        Assert.Equal(Color.Black, state.GetColor());
        animation.SetInteract(true);
        Assert.Equal(Color.Hex("FF0000"), state.GetColor());
    }

    [Theory]
    [InlineData(500, 0.5f)]
    [InlineData(700, 5 / 6f)]
    [InlineData(100, 0)]
    [InlineData(950, 1)]
    public void Scroll_view_centres_a_point_of_its_content(float x, float expected)
    {
        Widget item = new() { Size = new Vector2(40), Anchor = Anchor.BottomLeft, At = new Vector2(x - 20, 0) };
        ScrollView view = new()
        {
            IsHorizontal = true,
            IsVertical = false,
            Size = new Vector2(400, 100),
            Content = new Widget { Width = 1000, Height = 100, Children = [item] },
        };
        Canvas.Add(view);
        screen.Host.Frame();

        Assert.Equal(new Vector2(expected, 1), view.CalculateFocusedScrollPosition(new Vector2(x, 50)));
        Assert.Equal(expected, view.CalculateFocusedScrollPosition(item).X, 0.001f);

        Task lerp = view.FocusOnItemCoroutine(item, speed: 10);
        screen.Host.Run(0.2);
        Assert.True(lerp.IsCompleted);
        Assert.Equal(expected, view.NormalizedPosition.X, 0.001f);

        Task steps = view.MoveToScrollPositionCoroutine(new Vector2(1 - expected, 1), speed: 0.03f);
        screen.Host.Run(2);
        Assert.True(steps.IsCompleted);
        Assert.Equal(1 - expected, view.NormalizedPosition.X, 0.001f);
    }

    [Theory]
    [InlineData(480, -200, 0.75f, -0.5f)]
    [InlineData(-960, 0, 0, 1.5f)]
    public void Tooltip_stays_on_the_screen_and_disappears_two_seconds_after_the_last_show(float x, float y, float pivotX, float pivotY)
    {
        Widget focus = new() { Size = new Vector2(50), At = new Vector2(x, y) };
        Canvas.Add(focus);
        screen.Host.Frame();

        TooltipSystem tooltips = TooltipSystem.Instance;
        tooltips.ShowTooltip(focus, new TooltipData("Title", new string('a', 101)));
        Assert.Equal(new Vector2(pivotX, pivotY), tooltips.View!.Pivot);
        Assert.True(tooltips.View.IsWide);

        using IDisposable pause = Pause.Hold();
        screen.Host.Run(1.5);
        tooltips.ShowTooltip(focus, new TooltipData("Title", new string('a', 100)));
        Assert.False(tooltips.View.IsWide);
        screen.Host.Run(1.5);
        Assert.True(tooltips.View.IsActive);
        screen.Host.Run(1);
        Assert.False(tooltips.View.IsActive);
    }

    [Fact]
    public void Restarted_transition_replaces_the_running_one()
    {
        UITweenFadeMove move = new() { Offset = new Vector2(0, -100), DelayIn = 0.1f };
        Widget widget = new() { Size = new Vector2(100), Components = [move] };
        Canvas.Add(widget);
        screen.Host.Frame();

        move.Init();
        Assert.Equal(new Vector2(0, -100), widget.ToScreen(default));
        Task shown = move.Show();
        screen.Host.Run(0.15);
        Task hidden = move.Hide();
        screen.Host.Run(0.04);
        Assert.True(shown.IsCompletedSuccessfully);
        Task again = move.Show();
        screen.Host.Run(0.6);

        Assert.True(hidden.IsCompletedSuccessfully);
        Assert.True(again.IsCompletedSuccessfully);
        Assert.Equal(Vector2.Zero, widget.ToScreen(default));

        widget.SetActive(false);
        Task off = move.Hide();
        Assert.True(off.IsCompletedSuccessfully);
    }

    [Fact]
    public void Animation_disabled_during_its_delay_never_starts()
    {
        UIMoveOnEnable move = new() { DelayStart = 0.5f, Duration = 0.1f, FromPos = new Vector2(50, 0), TargetPos = new Vector2(100, 0), Callback = () => calls.Add("done") };
        Widget widget = new() { Size = new Vector2(100), Components = [move] };
        Canvas.Add(widget);
        screen.Host.Run(0.2);
        Assert.Equal(50, widget.ToScreen(default).X);

        widget.SetActive(false);
        screen.Host.Run(1);
        Assert.Empty(calls);
        widget.SetActive(true);
        screen.Host.Run(1);
        Assert.Equal(["done"], calls);
        Assert.Equal(100, widget.ToScreen(default).X);
    }

    [Fact]
    public void Curved_movement_ends_exactly_on_a_moved_target()
    {
        Widget target = new() { Size = new Vector2(50), At = new Vector2(300, 200) };
        UITweenMoveCurveOffset move = new() { Target = target, CurveOffset = new Curve((0, 0), (0.5f, 90), (1, 0)), ScaleFactor = 2 };
        Widget widget = new() { Size = new Vector2(50), Components = [move] };
        Canvas.Add(target);
        Canvas.Add(widget);
        move.Init();
        target.At = new Vector2(-300, 100);
        using IDisposable pause = Pause.Hold();

        Task moved = move.Show();
        screen.Host.Run(0.1);
        Assert.InRange(widget.ToScreen(default).Y, 101, 250);
        screen.Host.Run(0.4);

        Assert.True(moved.IsCompletedSuccessfully);
        Assert.Equal(new Vector2(-300, 100), widget.ToScreen(default));
    }

    [Fact]
    public void Floating_text_returns_to_its_pool_after_a_second()
    {
        UIHelper.FloatText("+5", Vector2.Zero);
        screen.Host.Run(0.9);
        Assert.Equal(1, screen.Host.Copies.CountInUse("Common/UIFloatText"));
        screen.Host.Run(0.2);
        Assert.Equal(0, screen.Host.Copies.CountInUse("Common/UIFloatText"));
    }

    [Fact]
    public void Icon_taps_are_throttled_and_the_throttle_resets_on_reuse()
    {
        Widget icon = new() { Size = new Vector2(100), Components = [new UITextTooltip { Data = () => new TooltipData(Told()) }] };
        Canvas.Add(icon);
        screen.Host.Frame();

        screen.Tap(icon);
        screen.Tap(icon);
        Assert.Single(calls);
        screen.Host.Run(0.6);
        screen.Tap(icon);
        Assert.Equal(2, calls.Count);
        icon.SetActive(false);
        icon.SetActive(true);
        screen.Tap(icon);
        Assert.Equal(3, calls.Count);

        string Told()
        {
            calls.Add("told");
            return "title";
        }
    }

    [Theory]
    [InlineData("Resource;Gold;5", true)]
    [InlineData("Null", false)]
    public void Tap_on_a_filled_slot_shows_its_tooltip(string loot, bool isTold)
    {
        UIInventorySlot slot = UIHelper.GetUILootItem(new Game.Data.LootParams(loot).Data!, Canvas);
        slot.SetActive(true);
        screen.Host.Frame();

        screen.Tap(slot);

        Assert.Equal(isTold, screen.Manager.GetPanel<UITooltipPanel>() != null);
    }

    [Fact]
    public void Tap_on_a_counter_explains_its_currency()
    {
        UIResourcePanel gems = new(Game.Data.EResource.Gem);
        Canvas.Add(gems);
        screen.Host.Frame();

        screen.Tap(gems);

        Assert.Equal(Game.Data.EResource.Gem, (screen.Manager.GetPanel<UITooltipPanel>()?.Data as Game.Data.ResourceData)?.Resource);
    }

    [Theory]
    [InlineData(75, "01 : 15")]
    [InlineData(59.9f, "00 : 59")]
    public void Slider_time_is_rounded_down_and_hidden_after_a_moment(float value, string expected)
    {
        ScrubBarTimer timer = new();
        Canvas.Add(new Widget { Components = [timer] });

        timer.OnScrubBarSliderMove(value);
        Assert.Equal(expected, timer.Text.ToString());
        screen.Host.Run(0.6);
        Assert.Equal("", timer.Text.ToString());
    }

    private sealed class TestMark : Mark
    {
        protected override float Pulse => 1;
    }

    private sealed class TestPage(List<string> calls, string name) : UIContentTab
    {
        public override void Show()
        {
            calls.Add($"{name} shown");
            base.Show();
            Every(0.1f, () => calls.Add($"{name} works"));
        }
    }
}
