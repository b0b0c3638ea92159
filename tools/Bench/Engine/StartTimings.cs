/*
 * Starts the built game seven times, each time measuring how long its screenshot takes to appear,
 * and reports the median. Start returns only after the game has ended, so the runs never overlap
 * and each can use the same file name.
 */
using System.Diagnostics;

namespace Bench.Engine;

/// <summary>How long a player waits for the first picture. It starts the built program itself, on the present display.</summary>
internal static class StartTimings
{
    private const int Runs = 7;

    private static readonly string Program = Path.Combine(AppContext.BaseDirectory, "../game/Gatebreakers.dll");

    public static void Run(Report report)
    {
        string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
        double[] seconds = new double[Runs];
        for (int i = 0; i < Runs; i++)
            seconds[i] = Start(folder);

        Array.Sort(seconds);
        // The fourth of seven sorted times, so that one slow start, such as a first one with
        // nothing cached, does not decide the result.
        report.AtMost("from the start of the program to its first picture", seconds[Runs / 2], 0.5, "s");
        Directory.Delete(folder, recursive: true);
    }

    private static double Start(string folder)
    {
        string picture = Path.Combine(folder, "first.png");
        // Without this, the picture of the run before would be found at once.
        File.Delete(picture);
        ProcessStartInfo start = new("dotnet", [Program, "--size", "640x360", "--folder", folder, "--screenshot", picture, "--after", "0"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };

        // Taken before the process starts, so that launching it counts too.
        long begin = Stopwatch.GetTimestamp();
        using Process game = Process.Start(start)!;
        // Read all the while, or the program would wait for it.
        _ = game.StandardOutput.ReadToEndAsync();
        // Kept, because the message of the exception below needs the text.
        Task<string> errors = game.StandardError.ReadToEndAsync();
        while (!File.Exists(picture) && !game.HasExited)
            Thread.Sleep(1);

        // Read before waiting for the exit, so that closing the game is not counted.
        double seconds = Stopwatch.GetElapsedTime(begin).TotalSeconds;
        game.WaitForExit();
        // Looks for the file again, since the game may have written it and ended between two
        // looks. It has exited by now, so the error text comes to its end and Result can be read.
        return File.Exists(picture) ? seconds : throw new InvalidOperationException($"The program showed no picture: {errors.Result}");
    }
}
