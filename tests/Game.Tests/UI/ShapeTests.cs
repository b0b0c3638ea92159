/*
 * Checks how positions and canvas sizes follow the window's shape, how a fade changes what is seen
 * over time, and when a notice icon is marked. The tests resize the fixture's window or run its
 * host for fractions of a second, then read the result from the widgets. Most widgets hang on the
 * canvas of the PanelManager; the scaling test adds a canvas with its own profiles.
 */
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
    public void Content_avoids_notches_and_uses_the_profile_of_the_aspect_ratio()
    {
        Widget widget = new()
        {
            Size = new Vector2(100),
            Anchor = Anchor.Left,
            Components =
            [
                new RectTransformProfile { Profiles = [new() { AspectRatio = 16 / 9f, LocalPos = new(10, 0) }, new() { AspectRatio = 4 / 3f, LocalPos = new(20, 0) }] },
            ],
        };
        Canvas.Add(new SafeOverlay { Children = [widget] });
        screen.Host.Frame();
        // The screen is 1920 units wide with zero in the middle, so its left edge is at -960. The
        // 16:9 profile adds 10.
        Assert.Equal(10 - 960, widget.ToScreen(widget.Area.Min).X);

        screen.Host.Window.Resize(new Vector2(1280, 720), new Vector4(80, 0, 1200, 720));
        // The safe area starts 80 pixels from the left. At 1920 units for 1280 pixels that is 80 x
        // 1.5 = 120 units.
        Assert.Equal(120 + 10 - 960, widget.ToScreen(widget.Area.Min).X, 0.01f);

        screen.Host.Window.Resize(new Vector2(1024, 768));
        Assert.Equal(20 - 960, widget.ToScreen(widget.Area.Min).X, 0.01f);
    }

    /// <summary>
    /// The window becomes 4:3. Expand keeps the width of 1920 and gets a height of 1920 x 3/4 =
    /// 1440; Shrink keeps the height of 1080 and gets a width of 1080 x 4/3 = 1440. The third mode
    /// lies between them at the geometric mean, sqrt(1920 x 1440) = 1662.77.
    /// </summary>
    [Theory]
    [InlineData(ScreenMatchMode.Expand, 1920, 1440)]
    [InlineData(ScreenMatchMode.Shrink, 1440, 1080)]
    [InlineData(ScreenMatchMode.MatchWidthOrHeight, 1662.77f, 1247.08f)]
    public void Canvas_is_scaled_by_its_profile_and_touched_at_visible_positions(ScreenMatchMode mode, float width, float height)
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
        // The button's corner has to meet the window's top right pixel; rounding removes the float
        // error of the two conversions.
        Assert.Equal(new Vector2(1024, 0), Vector2.Round(Screens.Current.ToWindow(button.ToScreen(button.Area.Max))));
        screen.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Panel_fades_out_and_is_fully_visible_when_shown_again()
    {
        PanelFadeAnimation fade = new();
        Label late = new() { Text = () => "late", Alpha = 0.5f };
        Widget widget = new() { Size = new Vector2(100), Components = [fade] };
        Canvas.Add(widget);
        fade.Show();
        // Added after the fade began, the label must be hidden like the children that were there
        // before.
        widget.Add(late);
        Assert.False(late.IsSeen);

        screen.Host.Run(0.1);
        fade.Show();
        Assert.True(fade.IsOpening);
        screen.Host.Run(0.15);
        Assert.False(fade.IsOpening);
        Assert.True(late.IsSeen);

        Task closed = fade.Close();
        // A second Close during the fade gets a task that ends with the first one, between 0.1 and
        // 0.22 seconds after the start.
        Task again = fade.Close();
        screen.Host.Run(0.1);
        Assert.False(closed.IsCompleted);
        screen.Host.Run(0.12);
        Assert.True(closed.IsCompleted && again.IsCompleted);
        Assert.False(late.IsSeen);

        fade.Hide();
        widget.SetActive(true);
        Assert.True(late.IsSeen);
        // The label keeps its own alpha, so the fade may not write into the widgets below it.
        Assert.Equal(0.5f, late.Alpha);
    }

    [Fact]
    public void Notice_icon_is_shown_until_its_button_is_clicked()
    {
        NoticeIcon mark = new() { Type = NoticeIcon.NoticeType.CheckUpgradeAvailable | NoticeIcon.NoticeType.CheckFreeReward };
        UIBaseButton button = new() { Text = () => "?", Children = [mark] };
        Canvas.Add(button);
        screen.Host.Run(0.5);
        Assert.False(mark.IsMarked);

        Preferences.Set("LastResult", 2);
        // The call is static and reaches the icon without a reference to it.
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
