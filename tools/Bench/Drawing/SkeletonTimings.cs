/*
 * Puts 60 armed figures into the current scene and reports the time and garbage of animating and
 * drawing them, then the time of animating alone. Frame is Advance plus a draw, so the gap between
 * the two times is the cost of drawing.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Visuals;

namespace Bench.Drawing;

/// <summary>A crowd in which everybody runs, aims and shoots.</summary>
internal static class SkeletonTimings
{
    private const int Crowd = 60;

    public static void Run(Report report)
    {
        using Host host = new();
        List<Figure> crowd = [];

        for (int i = 0; i < Crowd; i++)
        {
            Figure figure = Figures.Create("AngelHero");
            figure.Wear("RailGun");
            figure.Play(0, "run/fight", loops: true);
            // Spreads the aim from -90 to 87 in steps of 3, so that no two figures share a pose.
            figure.AimAngle = i * 3 - 90;
            crowd.Add(figure);
            // Four rows of 15; the whole-number division i / 15 gives the row, so figure 59 stands
            // at (7, 2).
            Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(i % 15 - 7, i / 15 * 2 - 4), Components = [figure] });
        }

        var batch = new Batch();
        host.Run(0.5f);
        report.AtMost("animate and draw 60 figures of 13 parts", Measure.Milliseconds(Frame, runs: 2000, warmUp: 4000), 0.5, "ms");
        report.AtMost("garbage of animating and drawing 60 figures", Measure.Garbage(Frame, runs: 1000), 0, "bytes");
        report.AtMost("animate 60 figures without drawing them", Measure.Milliseconds(Advance, runs: 2000), 0.05, "ms");

        void Frame()
        {
            // Advances the figures directly instead of through host.Frame, which keeps the rest of
            // the kernel out of the figure.
            Advance();
            host.Renderer.Draw(batch);
        }

        void Advance()
        {
            foreach (Figure figure in crowd)
                figure.Advance(0.016f);
        }
    }
}
