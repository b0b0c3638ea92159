/*
 * Times how two event panels open in a headless game that has drawn its home once, then counts the
 * developer tools' objects at home and in a run, whose sum must be zero.
 */
using Engine;
using Game.Modes;
using Play;

namespace Bench.Modes;

/// <summary>The screens of the resource dungeons, and what the developer tools cost a player.</summary>
internal static class DungeonTimings
{
    public static void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        game.Host.Run(3);
        game.Host.Renderer.Draw(new Batch());

        ScreenTiming.Opening<UIGameEventPanel>(report, game.Host, "the event choice");
        ScreenTiming.Opening<UIDungeonEventPanel>(report, game.Host, "the resource dungeons");

        // Counted at once, before StartRun leaves the home.
        int tools = CheatMonkey.FindTools(game.Host).Count();
        game.StartRun();
        tools += CheatMonkey.FindTools(game.Host).Count();
        report.AtMost("objects of the developer tools in a player's home and battle", tools, 0, "");
    }
}
