/*
 * Starts a host with a panel canvas in the current scene, and turns a tap on a widget's centre
 * into pointer events at window pixels.
 */
using System.Numerics;
using Game.App;
using Game.UI;

namespace Game.Tests.UI;

/// <summary>A scene with a screen on which panels open, and a finger.</summary>
internal sealed class ScreenFixture : IDisposable
{
    public ScreenFixture(bool isDeveloper = false)
    {
        Host = Startup.Start(new HostOptions { FailsOnError = false, IsDeveloper = isDeveloper });
        Scenes.Current.Add(PanelManager.CreateCanvas());
        Host.Frame();
    }

    public Host Host { get; }

    public PanelManager Manager => PanelManager.Instance!;

    public void Tap(Widget widget) => Hold(widget, 0);

    public void Hold(Widget widget, double seconds)
    {
        Vector2 pixel = Screens.Current.ToWindow(widget.ToScreen(widget.Area.Centre));
        Host.Input.Report(new InputEvent(InputKind.PointerDown, 0, pixel));
        // Down and up are reported in separate frames, even when a tap holds for 0 seconds, so a
        // widget sees the press before the release.
        Host.Frame();
        Host.Run(seconds);
        Host.Input.Report(new InputEvent(InputKind.PointerUp, 0, pixel));
        Host.Frame();
    }

    public void Dispose() => Host.Dispose();
}
