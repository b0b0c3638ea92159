using System.Numerics;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>What fits screens to the window, and how panels fade.</summary>
public sealed class ShapeTests : IDisposable
{
    private readonly ScreenFixture screen = new();

    private Widget Canvas => (Widget)screen.Manager.Object;

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Content_keeps_clear_of_notches_and_takes_the_place_for_the_windows_shape()
    {
        Widget widget = new()
        {
            Size = new Vector2(100), Anchor = Anchor.Left,
            Components =
            [
                new RectTransformProfile { Profiles = [new() { AspectRatio = 16 / 9f, LocalPos = new(10, 0) }, new() { AspectRatio = 4 / 3f, LocalPos = new(20, 0) }] },
            ],
        };
        Canvas.Add(new SafeOverlay { Children = [widget] });
        screen.Host.Frame();
        Assert.Equal(10 - 960, widget.ToScreen(widget.Area.Min).X);

        screen.Host.Window.Resize(new Vector2(1280, 720), new Vector4(80, 0, 1200, 720));
        Assert.Equal(120 + 10 - 960, widget.ToScreen(widget.Area.Min).X, 0.01f);

        screen.Host.Window.Resize(new Vector2(1024, 768));
        Assert.Equal(20 - 960, widget.ToScreen(widget.Area.Min).X, 0.01f);
    }

    [Theory]
    [InlineData(ScreenMatchMode.Expand, 1920, 1440)]
    [InlineData(ScreenMatchMode.Shrink, 1440, 1080)]
    [InlineData(ScreenMatchMode.MatchWidthOrHeight, 1662.77f, 1247.08f)]
    public void A_sheet_grows_as_its_profile_says_and_is_touched_where_it_is_seen(ScreenMatchMode mode, float width, float height)
    {
        UIBaseButton button = new() { Text = () => "?", Anchor = Anchor.TopRight };
        int clicks = 0;
        button.Clicked = () => clicks++;
        Canvas sheet = Scenes.Current.Add(new Canvas(5)
        {
            Components = [new CanvasScalerProfile { Profiles = [new() { AspectRatio = 4 / 3f, ScreenMatchMode = mode }, new() { AspectRatio = 16 / 9f, ScreenMatchMode = ScreenMatchMode.Expand }] }],
            Children = [button],
        });
        screen.Host.Frame();
        Assert.Equal(Screens.DesignSize, sheet.Size);

        screen.Host.Window.Resize(new Vector2(1024, 768));
        screen.Host.Frame();
        Assert.Equal(width, sheet.Size.X, 0.1f);
        Assert.Equal(height, sheet.Size.Y, 0.1f);
        Assert.Equal(new Vector2(1024, 0), Vector2.Round(Screens.Current.ToWindow(button.ToScreen(button.Area.Max))));
        screen.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_panel_fades_whole_and_comes_back_as_it_was()
    {
        PanelFadeAnimation fade = new();
        Label late = new() { Text = () => "late", Alpha = 0.5f };
        Widget widget = new() { Size = new Vector2(100), Components = [fade] };
        Canvas.Add(widget);
        fade.Show();
        widget.Add(late);
        Assert.False(late.IsSeen);

        screen.Host.Run(0.1);
        fade.Show();
        Assert.True(fade.IsOpening);
        screen.Host.Run(0.15);
        Assert.False(fade.IsOpening);
        Assert.True(late.IsSeen);

        Task closed = fade.Close();
        Task again = fade.Close();
        screen.Host.Run(0.1);
        Assert.False(closed.IsCompleted);
        screen.Host.Run(0.12);
        Assert.True(closed.IsCompleted && again.IsCompleted);
        Assert.False(late.IsSeen);

        fade.Hide();
        widget.SetActive(true);
        Assert.True(late.IsSeen);
        Assert.Equal(0.5f, late.Alpha);
    }

    [Fact]
    public void A_mark_shows_while_a_reason_holds_until_its_button_is_pressed()
    {
        NoticeIcon mark = new() { Type = NoticeIcon.NoticeType.CheckUpgradeAvailable | NoticeIcon.NoticeType.CheckFreeReward };
        UIBaseButton button = new() { Text = () => "?", Children = [mark] };
        Canvas.Add(button);
        screen.Host.Run(0.5);
        Assert.False(mark.IsMarked);

        Preferences.Set("LastResult", 2);
        NoticeIcon.RecheckState();
        Assert.True(mark.IsMarked);
        screen.Tap(button);
        Assert.False(mark.IsMarked);

        button.Destroy();
        screen.Host.Frame();
        NoticeIcon.RecheckState();
        Assert.False(mark.IsMarked);
    }
}
