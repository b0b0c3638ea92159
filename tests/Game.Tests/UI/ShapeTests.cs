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
        Assert.True(fade.IsOpenning);
        screen.Host.Run(0.15);
        Assert.False(fade.IsOpenning);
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
