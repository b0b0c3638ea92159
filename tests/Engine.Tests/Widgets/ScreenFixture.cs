using System.Numerics;

namespace Engine.Tests.Widgets;

/// <summary>A window without a window, and a finger that presses what lies on it.</summary>
internal sealed class ScreenFixture : IDisposable
{
    public Host Host { get; } = new();

    public Canvas Canvas { get; } = new();

    public ScreenFixture() => Scenes.Current.Add(Canvas);

    public T Show<T>(T widget) where T : Widget
    {
        Canvas.Add(widget);
        Host.Frame();
        return widget;
    }

    public void Touch(InputKind kind, Vector2 at)
    {
        Host.Input.Report(new InputEvent(kind, 0, Screens.Current.ToWindow(at)));
        Host.Frame();
    }

    public void Tap(Vector2 at)
    {
        Touch(InputKind.PointerDown, at);
        Touch(InputKind.PointerUp, at);
    }

    public void TapOn(Widget widget) => Tap(widget.ToScreen(widget.Area.Centre));

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Touch(InputKind.PointerDown, from);
        for (int i = 1; i <= frames; i++)
            Touch(InputKind.PointerMove, Vector2.Lerp(from, to, i / (float)frames));
        Touch(InputKind.PointerUp, to);
    }

    public void Dispose() => Host.Dispose();
}
