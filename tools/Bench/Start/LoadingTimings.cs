using System.Globalization;

namespace Bench.Start;

/// <summary>
/// How long a player waits for the home screen and for a level, beyond the rests that the game makes on purpose. It
/// starts the built program itself, on the present display.
/// </summary>
internal static class LoadingTimings
{
    /// <summary>The emblem, twice a filling bar and the moment after a change, and the loading screen that fades.</summary>
    private const double RestsToHome = 0.5 + 2 * (1.5 + 0.5) + 0.3 + WaitForPlay;

    /// <summary>The script's finger rests on Play, and the sign-in panel leaves.</summary>
    private const double WaitForPlay = 0.08 + 0.2;

    /// <summary>The home screen leaves, the bar fills, the level settles, the loading screen fades.</summary>
    private const double RestsToLevel = 0.3 + 1.5 + 0.5 + 0.3;

    private const int Runs = 3;

    public static void Run(Report report)
    {
        RoadTimes road = Measure(prepare: null);
        report.AtMost("work from the start to the home screen", road.StartToHome - RestsToHome, 2, "s");
        report.AtMost("memory on the home screen, besides pictures", road.MemoryAtHome, 300, "MB");
        report.AtMost("work from the play button to the level", road.ToLevel, 1, "s");
    }

    /// <param name="prepare">Writes a returning player's save into a folder; null for a new player.</param>
    public static RoadTimes Measure(Action<string>? prepare)
    {
        string script = $"""
            tap ButtonSignInPlay
            scene MainScene
            measure
            {(prepare == null ? "tap ButtonNewDungeon" : "home")}
            tap ButtonPlay
            measure
            scene GameScene
            measure
            close
            """;

        // The quickest counts: others may use the machine too.
        (double Seconds, double Memory)[][] runs = [.. Enumerable.Range(0, Runs).Select(_ => ScriptedGame.Run(script, "measured", prepare).Select(Read).ToArray())];
        return new(runs.Min(static at => at[0].Seconds), runs.Min(static at => at[0].Memory), runs.Min(static at => at[2].Seconds - at[1].Seconds) - RestsToLevel);
    }

    private static (double Seconds, double Memory) Read(string line)
    {
        string[] words = line.Split(' ');
        return (double.Parse(words[1], CultureInfo.InvariantCulture), double.Parse(words[2], CultureInfo.InvariantCulture));
    }
}
