/*
 * Gives each of 500 objects a moving and a scaling tween, 1,000 in all, and reports the time and
 * garbage of a frame.
 */
using System.Numerics;
using Engine;

namespace Bench.Engine;

/// <summary>Many things that move and grow at the same time.</summary>
internal static class TweenTimings
{
    public static void Run(Report report)
    {
        using Host host = new();

        for (int i = 0; i < 500; i++)
        {
            SceneObject icon = Scenes.Current.Add(new SceneObject());
            // Both tweens repeat, or they would be over after a second and the later frames would
            // measure nothing.
            icon.MoveTo(Vector2.One, 1).Repeat(LoopKind.Yoyo);
            icon.ScaleTo(2, 0.5f).With(Ease.InOutBack).Repeat(LoopKind.Yoyo);
        }

        report.AtMost("a frame of 1,000 tweens", Measure.Milliseconds(host.Frame, runs: 1000, warmUp: 2000), 0.2, "ms");
        report.AtMost("garbage of a frame of 1,000 tweens", Measure.Garbage(host.Frame, runs: 1000), 0, "bytes");
    }
}
