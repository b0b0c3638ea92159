/*
 * Starts the built game with orders to save a screenshot in a temporary folder, and takes the time
 * until that file exists as the wait for the first picture. Run lets Measure repeat Start, so a
 * run covers the launch as well as the waiting.
 */
using System.Diagnostics;

namespace Bench.Engine;

/// <summary>How long a player waits for the first picture. It starts the built program itself, on the present display.</summary>
internal static class StartFigures
{
    /// <summary>
    /// Milliseconds to wait for a picture before a start counts as failed.
    /// </summary>
    private const double Patience = 30_000;

    private static readonly string Program = Path.Combine(AppContext.BaseDirectory, "../game/Gatebreakers.dll");

    public static void Run(Report report)
    {
        string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
        // Measure gives milliseconds, the report wants seconds.
        report.AtMost("from the start of the program to its first picture", Measure.Milliseconds(() => Start(folder), runs: 5, warmUp: 2) / 1000, 0.5, "s");
        Directory.Delete(folder, recursive: true);
    }

    private static void Start(string folder)
    {
        string picture = Path.Combine(folder, "first.png");
        // A picture left by the run before would end the wait at once. Delete does nothing when
        // there is no such file.
        File.Delete(picture);
        ProcessStartInfo start = new("dotnet", [Program, "--size", "640x360", "--folder", folder, "--screenshot", picture, "--after", "0"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };

        using Process game = Process.Start(start)!;
        long begin = Stopwatch.GetTimestamp();
        // Looks once a millisecond and stops at the picture, at the end of the game or when the
        // patience runs out; the check below tells success from the other two.
        while (!File.Exists(picture) && !game.HasExited && Stopwatch.GetElapsedTime(begin).TotalMilliseconds < Patience)
            Thread.Sleep(1);

        if (!File.Exists(picture))
            throw new InvalidOperationException($"The program showed no picture: {game.StandardError.ReadToEnd()}");
    }
}
