using System.Diagnostics;
using System.Numerics;
using Engine;
using Game.UI;

namespace Bench;

/// <summary>The figures that every full screen has. The screen is opened over the home screen, which stays behind it.</summary>
internal static class ScreenTiming
{
    /// <summary>
    /// From the call until the first frame is drawn. The clock also counts other programs, and the process's time also
    /// counts background threads, so the smaller of the two is nearer to what the opening costs.
    /// </summary>
    public static void Opening<T>(Report report, Host host, string name, Action<T>? show = null) where T : Panel
    {
        Batch batch = new();
        report.AtMost($"{name} opens for the first time", Open(), 30, "ms");
        report.AtMost($"{name} opens again", Enumerable.Range(0, 21).Select(_ => Open()).Order().ElementAt(10), 30, "ms");

        double Open()
        {
            (TimeSpan used, long start) = (Environment.CpuUsage.TotalTime, Stopwatch.GetTimestamp());
            T opened = PanelManager.Open(show);
            host.Frame();
            host.Renderer.Draw(batch);
            double time = Math.Min((Environment.CpuUsage.TotalTime - used).TotalMilliseconds, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            opened.Deactivate();
            host.Frame();
            return time;
        }
    }

    /// <summary>Scrolls the screen's list of such items from end to end.</summary>
    public static void Scrolling<T, TItem>(Report report, Host host, string name, Action<T>? show = null) where T : Panel
    {
        Batch batch = new();
        T panel = PanelManager.Open(show);
        host.Run(1);
        ScrollView list = panel.FindBelow<ScrollList<TItem>>()!;
        float distance = 0;
        Measure.Settle(Scroll);
        report.AtMost($"{name} scrolls, a frame", Measure.Milliseconds(Scroll, runs: 1500), 0.5, "ms");
        double garbage = Measure.GarbageOfFrames(Scroll);
        panel.Deactivate();
        report.AtMost($"garbage of scrolling {name} beyond the home screen's, a frame", garbage - Measure.GarbageOfFrames(host.Frame), 16, "B");

        void Scroll()
        {
            list.Offset = Vector2.Normalize(list.Range) * (distance = (distance + 37) % list.Range.Length());
            host.Frame();
            host.Renderer.Draw(batch);
        }
    }
}
