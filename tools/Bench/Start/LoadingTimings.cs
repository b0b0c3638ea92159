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

    private const int MostRuns = 3;

    public static void Run(Report report)
    {
        RoadTimes road = Measure(prepare: null);
        report.AtMost("work from the start to the home screen", road.StartToHome - RestsToHome, 2, "s");
        report.AtMost("memory on the home screen, besides pictures", road.MemoryAtHome, 300, "MB");
        report.AtMost("work from the play button to the level", road.ToLevel, 1, "s");
    }

    /// <summary>The quickest of a few runs counts: others may use the machine too.</summary>
    /// <param name="prepare">Writes a returning player's save into a folder; null for a new player.</param>
    /// <param name="isEnough">Ends the repetitions early, as each takes ten seconds.</param>
    public static RoadTimes Measure(Action<string>? prepare, Predicate<RoadTimes>? isEnough = null)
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

        RoadTimes best = new(double.MaxValue, double.MaxValue, double.MaxValue);
        for (int run = 0; run < MostRuns && isEnough?.Invoke(best) != true; run++)
        {
            (double Seconds, double Memory)[] at = [.. ScriptedGame.Run(script, "measured", prepare).Select(Read)];
            best = new RoadTimes(
                Math.Min(best.StartToHome, at[0].Seconds),
                Math.Min(best.MemoryAtHome, at[0].Memory),
                Math.Min(best.ToLevel, at[2].Seconds - at[1].Seconds - RestsToLevel));
        }

        return best;
    }

    private static (double Seconds, double Memory) Read(string line)
    {
        string[] words = line.Split(' ');
        return (double.Parse(words[1], CultureInfo.InvariantCulture), double.Parse(words[2], CultureInfo.InvariantCulture));
    }
}
