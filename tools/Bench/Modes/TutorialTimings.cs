using System.Diagnostics;
using System.Globalization;
using Bench.Start;
using Engine;
using Game.Data;
using Game.Modes;
using Game.UI;
using Play;

namespace Bench.Modes;

/// <summary>How soon a new player runs, and how long the tutorial's rooms and panels take to appear.</summary>
internal static class TutorialTimings
{
    private const int Starts = 3;

    /// <summary>The script's finger rests on Play, where a player takes as long as he likes.</summary>
    private const double WaitForPlay = 0.08;

    private const string Script = """
        newcomer
        tap ButtonSignInPlay
        scene GameScene
        learn 1
        measure
        close
        """;

    public static void Run(Report report)
    {
        // The quickest counts: others may use the machine too.
        double start = Enumerable.Range(0, Starts).Min(static _ => double.Parse(ScriptedGame.Run(Script, "measured")[0].Split(' ')[1], CultureInfo.InvariantCulture));
        report.AtMost("from a fresh start to a hero who runs", start - WaitForPlay, 8, "s");
        MeasureBattle(report);
        MeasureHand(report);
    }

    /// <summary>Each room and ribbon is built for the first time, as a player meets it; the longest frame is theirs.</summary>
    private static void MeasureBattle(Report report)
    {
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions());
        TutorialGameController battle = game.EnterTutorial();
        TutorialPilot pilot = default;
        (double room, double prompt) = (0, 0);
        while (battle.Stage < battle.GetDungeonEntity().Stages.Count)
        {
            (pilot = pilot.Next(battle)).Hold(game.Host.Input);
            (object? portal, TutorialLesson? lesson, long begin) = (battle.Portal, battle.GameTut.Lesson, Stopwatch.GetTimestamp());
            game.Host.Frame();
            double took = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            room = battle.Portal == portal ? room : Math.Max(room, took);
            prompt = battle.GameTut.Lesson == lesson || battle.GameTut.Lesson == null ? prompt : Math.Max(prompt, took);
        }

        report.AtMost("the next tutorial room behind the fade, the slowest", room, 100, "ms");
        report.AtMost("a prompt of the tutorial opens, the slowest", prompt, 30, "ms");
    }

    private static void MeasureHand(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        game.GoHome();
        Button shop = Hands.FindButton(HomeButtons.ShopButtonName)!;
        HandStep step = new(ETutorial.Learn_OpenChestSilver, step: 0) { Button = () => shop, Finish = static () => { } };
        report.AtMost("the hand of a home lesson opens", Measure.Milliseconds(() =>
        {
            Panel hand = step.BeginNow()!;
            game.Host.Frame();
            hand.Deactivate();
        }, runs: 5, warmUp: 0), 30, "ms");
    }
}
