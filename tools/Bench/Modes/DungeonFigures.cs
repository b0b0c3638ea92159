/*
 * Measures how fast two event screens open over the home screen, and counts the objects of
 * developer tools in a player's game. Run goes home and draws once, so that the cost of the home
 * screen is not charged to the first panel. The battle is started last, after the panels have been
 * measured.
 */
using System.Diagnostics;
using Engine;
using Game.Modes;
using Game.UI;
using Play;

namespace Bench.Modes;

/// <summary>The screens of the resource dungeons, and what the developer tools cost a player.</summary>
internal static class DungeonFigures
{
    public static void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        game.Host.Run(3);
        game.Host.Renderer.Draw(new Batch());

        MeasureOpening<UIGameEventPanel>(report, game.Host, "the event choice");
        MeasureOpening<UIDungeonEventPanel>(report, game.Host, "the resource dungeons");

        // Counted at once, while the home screen is still there, and added to the count taken in
        // battle.
        int tools = CheatMonkey.FindTools(game.Host).Count();
        game.StartRun();
        tools += CheatMonkey.FindTools(game.Host).Count();
        report.AtMost("objects of the developer tools in a player's home and battle", tools, 0, "");
    }

    private static void MeasureOpening<T>(Report report, Host host, string name) where T : Panel
    {
        Batch batch = new();
        report.AtMost($"opening {name} for the first time", Open(), 30, "ms");
        // Of 21 sorted times the one at index 10 is the median, so a single slow opening does not
        // decide.
        report.AtMost($"opening {name} again", Enumerable.Range(0, 21).Select(_ => Open()).Order().ElementAt(10), 30, "ms");

        // Times the opening up to the drawn picture. Closing the panel and the frame after it lie
        // outside the time, and leave the next call to start with the panel closed.
        double Open()
        {
            long start = Stopwatch.GetTimestamp();
            T opened = PanelManager.Open<T>();
            host.Frame();
            host.Renderer.Draw(batch);
            double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            opened.Deactivate();
            host.Frame();
            return time;
        }
    }
}
