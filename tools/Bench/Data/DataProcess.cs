/*
 * Starts this program again as a child and, in that child, does the work named by its arguments.
 * Start puts Mark in front of them, and HasRun recognises it and picks the work. Timed work
 * answers through standard output, where Print writes a single number that Milliseconds parses in
 * the parent.
 */
using System.Diagnostics;
using System.Globalization;
using Engine;
using Game.App;
using Game.Data;

namespace Bench.Data;

/// <summary>Work that counts only in a fresh process: this program starts itself for it.</summary>
internal static class DataProcess
{
    private const string Mark = "--data";

    /// <summary>
    /// The caller owns the process and disposes of it. Its output is redirected, so it reaches only
    /// a caller who reads it.
    /// </summary>
    public static Process Start(params string[] work)
    {
        ProcessStartInfo start = new("dotnet", [typeof(DataProcess).Assembly.Location, Mark, .. work]) { RedirectStandardOutput = true };
        return Process.Start(start)!;
    }

    /// <summary>The best of a few fresh processes: others work on this machine too.</summary>
    public static double Milliseconds(params string[] work) => Enumerable.Range(0, 10).Min(_ =>
    {
        using Process process = Start(work);
        // ReadToEnd waits until the child closes its output. Anything but one number there makes
        // Parse throw.
        return double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    });

    /// <summary>True when this is such a process and has done its work.</summary>
    public static bool HasRun(string[] arguments)
    {
        // No arguments give null here, which also differs from Mark.
        if (arguments.FirstOrDefault() != Mark)
            return false;

        switch (arguments[1])
        {
            case "tables":
                Print(ReadTables());
                break;
            case "saves":
                Print(LoadSaves(arguments[2]));
                break;
            case "play":
                PayingPlayer.Play(arguments[2]);
                break;
        }

        return true;
    }

    public static DatasaveManager AddSaves(Host host)
    {
        host.Add<DataFeatures>();
        // The tables join the host before the save manager is made.
        DatabaseManager.Shared(Startup.AddTables, 1).Join(host);
        return host.Add(new DatasaveManager(host, host.Storage));
    }

    private static double ReadTables()
    {
        DatabaseManager tables = new();
        Startup.AddTables(tables);
        // Starts after the tables are registered, so that only loading them counts.
        Stopwatch watch = Stopwatch.StartNew();
        tables.LoadDatabase(TableSource.Shipped);
        watch.Stop();

        // A load with problems must not pass as a fast one. The exception leaves the output
        // without a number, so the parent fails too.
        if (tables.Problems.Count > 0)
            throw new InvalidDataException(string.Join('\n', tables.Problems.Take(5)));
        return watch.Elapsed.TotalMilliseconds;
    }

    private static double LoadSaves(string folder)
    {
        using Host host = new(new HostOptions { Folder = folder });
        DatasaveManager saves = AddSaves(host);

        Stopwatch watch = Stopwatch.StartNew();
        Startup.AddSaves(host, saves);
        return watch.Elapsed.TotalMilliseconds;
    }

    private static void Print(double milliseconds) => Console.Write(milliseconds.ToString(CultureInfo.InvariantCulture));
}
