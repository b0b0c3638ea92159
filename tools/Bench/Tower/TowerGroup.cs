using System.Diagnostics;
using Bench.Bosses;
using Engine;
using Game.Core;
using Game.Modes;
using Play;

namespace Bench.Tower;

/// <summary>The tower's screen, the way into a floor, and its two bosses.</summary>
internal sealed class TowerGroup : BenchGroup
{
    /// <summary>The last visit of each boss has the shortest rests.</summary>
    private static readonly (string Boss, int Floor)[] Bosses = [("Ravelwrap", 44), ("Sunscarab", 49)];

    public override string Name => "tower";

    public override void Run(Report report)
    {
        MeasureScreens(report);
        foreach ((string boss, int floor) in Bosses)
        {
            using BossDuel duel = new(BotProfile.Good, game =>
            {
                TowerRuns.Strengthen(game.Host, floor);
                game.GoHome();
                TowerRuns.Start(game, floor);
            });
            BossGroup.Measure(report, boss, duel);
        }
    }

    private static void MeasureScreens(Report report)
    {
        using HeadlessGame game = TowerRuns.Prepare(floor: 0, seed: 1);
        TowerRuns.PickAnyCards(game.Host);
        game.Host.Run(3);
        game.Host.Renderer.Draw(new Batch());
        ScreenTiming.Opening<UITowerPanel>(report, game.Host, "the tower");
        ScreenTiming.Scrolling<UITowerPanel, int>(report, game.Host, "the tower");

        // Without a window the fixed waits take no time, so this is the work alone.
        long start = Stopwatch.GetTimestamp();
        TowerGameController battle = TowerRuns.Start(game, floor: 0);
        game.Host.RunUntil(() => battle.IsReady);
        game.Host.Renderer.Draw(new Batch());
        report.AtMost("from play to the first fight, besides the fixed waits", Stopwatch.GetElapsedTime(start).TotalSeconds, 1, "s");
    }
}
