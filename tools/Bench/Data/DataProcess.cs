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
    private const int Tables = 83;
    private const int Rows = 17_000;
    private const int Sections = 39;
    private const int RealSections = 14;

    public static Process Start(params string[] work)
    {
        ProcessStartInfo start = new("dotnet", [typeof(DataProcess).Assembly.Location, Mark, .. work]) { RedirectStandardOutput = true };
        return Process.Start(start)!;
    }

    /// <summary>The best of a few fresh processes: others work on this machine too.</summary>
    public static double Milliseconds(params string[] work) => Enumerable.Range(0, 10).Min(_ =>
    {
        using Process process = Start(work);
        return double.Parse(process.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture);
    });

    /// <summary>True when this is such a process and has done its work.</summary>
    public static bool HasRun(string[] arguments)
    {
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
        DatabaseManager.Shared(Startup.AddTables, 1).Join(host);
        DatasaveManager saves = host.Add(new DatasaveManager(host, host.Storage));
        Fillers.Add(saves, typeof(FillerSave<>), Sections - RealSections);
        return saves;
    }

    private static double ReadTables()
    {
        DatabaseManager tables = new();
        Startup.AddTables(tables);
        int fillers = Math.Max(1, Tables - tables.Databases.Sum(table => table.Files.Count));
        Fillers.Add(tables, typeof(FillerTable<>), fillers);

        string row = "\tGem\t5\t0.5\tChest\tResource;Gold;100|Exp;5\n";
        int rows = (Rows - 2800) / fillers;
        string filler = "Id\tResource\tAmount\tWeight\tIcon\tReward\n" + string.Concat(Enumerable.Range(0, rows).Select(number => number + row));

        string[] names = [.. tables.Databases.SelectMany(table => table.Files).SelectMany(TableSource.Shipped.FilesOf).Distinct()];

        Stopwatch watch = Stopwatch.StartNew();
        tables.Load(new TableSource(name => name == "Filler" ? filler : TableSource.Shipped.Read(name), () => names));
        watch.Stop();

        if (tables.Problems.Count > 0 || tables.Databases.Sum(table => table.Size) < 10_000)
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
