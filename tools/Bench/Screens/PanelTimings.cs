/*
 * Times panels on one host that all the measurements share, so their order matters. A different
 * panel is opened first, then LargePanel once for the first-time figure, and only then repeatedly.
 * Scroll hangs its own list on the canvas and removes it again, while Stand leaves two panels open
 * and therefore comes last. Each timed frame of an opening or of scrolling is both advanced and
 * drawn; the frames of Stand are only advanced.
 */
using System.Diagnostics;
using System.Numerics;
using Engine;
using Game.App;
using Game.UI;

namespace Bench.Screens;

/// <summary>The time that a panel takes to open, to scroll, and for a frame in which nothing changes.</summary>
internal static class PanelTimings
{
    public static void Run(Report report)
    {
        using Host host = Startup.Start();
        Scenes.Current.Add(PanelManager.CreateCanvas());
        // Opens another screen first, as players have always seen one before.
        Open<UIMissingPanel>(host);

        // Has to be the first use of LargePanel on this host, because a second opening could
        // profit from what the first one loaded or built.
        report.AtMost("a panel with 60 widgets opens for the first time", Open<LargePanel>(host), 30, "ms");
        report.AtMost("a panel with 60 widgets opens again", Measure.Milliseconds(() => Open<LargePanel>(host), runs: 50, warmUp: 100), 5, "ms");
        Scroll(report, host);
        Stand(report, host);
    }

    /// <summary>Until the panel can be seen: built, laid out and drawn.</summary>
    private static double Open<T>(Host host) where T : Panel
    {
        Batch batch = new();
        long start = Stopwatch.GetTimestamp();
        T panel = PanelManager.Open<T>();
        host.Frame();
        host.Renderer.Draw(batch);
        // The clock is read before the panel is deactivated, so the returned time leaves out the
        // closing. The frame after it lets the host process the closing before the next opening.
        double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;

        panel.Deactivate();
        host.Frame();
        return time;
    }

    private static void Scroll(Report report, Host host)
    {
        // The array is made once and the delegate returns the same one at each call, so the list's
        // source adds no garbage to the figure.
        int[] items = [.. Enumerable.Range(0, 1000)];
        ScrollList<int> list = new()
        {
            Size = new Vector2(900, 900),
            Items = () => items,
            ReusedRow = static slot => new UIListRow
            {
                Parts =
                [
                    new Image("icons/gold") { Size = new Vector2(72) },
                    new Label { Text = () => $"Row {slot.Item}", Grow = 1 },
                    new UIBaseButton { Text = () => $"{slot.Item * 10}", Height = 72 },
                ],
            },
        };
        ((Widget)PanelManager.Instance!.Object).Add(list);
        Batch batch = new();
        float distance = 0;

        void Frame()
        {
            // Moves on by 37 a frame and wraps below 100,000: after 99,974 comes 11. A changing
            // offset keeps the list from standing still while it is measured.
            list.Offset = new Vector2(0, distance = (distance + 37) % 100_000);
            host.Frame();
            host.Renderer.Draw(batch);
        }

        Measure.Settle(Frame);
        report.AtMost("a list of 1,000 rows scrolls, a frame", Measure.Milliseconds(Frame, runs: 1000), 0.5, "ms");
        report.AtMost("garbage of a scrolling list, a frame", Measure.Garbage(Frame, runs: 1000), 16, "B");
        // The list belongs to the canvas and not to a panel, so no Deactivate removes it. Left
        // there, it would add to the frames that Stand measures on the same host.
        list.Destroy();
        host.Frame();
    }

    private static void Stand(Report report, Host host)
    {
        PanelManager.Open<LargePanel>();
        PanelManager.Open<LargePanel>();
        host.Run(1);
        Measure.Settle(host.Frame);
        report.AtMost("two open panels on which nothing changes, a frame", Measure.Milliseconds(host.Frame, runs: 2000), 0.1, "ms");
        report.AtMost("garbage of open panels, a frame", Measure.Garbage(host.Frame, runs: 2000), 0, "B");
    }

    private sealed class LargePanel : Panel
    {
        public LargePanel() => Content = new UIWindow
        {
            TitleText = static () => "Sixty widgets",
            HasClose = true,
            Body = new Column
            {
                Spacing = 12,
                Children = [.. Enumerable.Range(0, 9).Select(static i => new UIListRow
                {
                    MinHeight = 84,
                    Parts =
                    [
                        new Image("icons/gem") { Size = new Vector2(60) },
                        new Label { Text = () => $"Row {i}", Grow = 1, MinWidth = 300 },
                        new UIBaseButton { Text = () => $"{i * 100}", Height = 72 },
                    ],
                })],
            },
        };
    }
}
