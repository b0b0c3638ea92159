/*
 * Tests the hero and equipment screens with random presses, and the save with sudden kills. Press
 * works within this process. Kill starts the same assembly again with a mark, a folder and a seed,
 * which RunChild recognises. The child prints its worth and spends until it is killed; the parent
 * then opens the same folder and compares.
 */
using System.Diagnostics;
using Engine;
using Game.App;
using Game.Data;
using Play;

namespace Bench.Heroes;

/// <summary>Random presses on the hero and equipment screens, and kills of a process that enhances, resets, merges, unlocks and buys.</summary>
internal sealed class HeroReliabilityBench : BenchGroup
{
    private const string Mark = "--heroes";
    private const int Kills = 300;
    private const int Presses = 5000;

    public override string Name => "heroes-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        Press(report);
        Kill(report);
    }

    public override bool RunChild(string[] arguments)
    {
        // False tells the caller that the arguments are not meant for this group.
        if (arguments is not [Mark, var folder, var seed])
            return false;

        using Host host = Startup.Start(new HostOptions { Folder = folder, Seed = ulong.Parse(seed) });
        Spender.Endow();
        // The gifts must be on disk before the worth is printed, because the parent may kill at
        // any time after it has read that line.
        DataManager.Save.Flush();
        Console.WriteLine(Spender.Worth(host));
        // With a pause of 1 ms each, 10,000 actions outlast the longest wait of the parent, which
        // is below half a second. The kill thus strikes while the child is still spending.
        for (int i = 0; i < 10_000; i++)
        {
            Spender.Act(host);
            host.Frame();
            Thread.Sleep(1);
        }

        return true;
    }

    private static void Press(Report report)
    {
        using Host host = Startup.Start();
        GearPresses bot = new(host);
        string? fault = bot.Run(Presses);
        Console.WriteLine(fault ?? $"visited: {string.Join(", ", bot.Visited.Select(panel => panel.Name).Order())}");
        report.AtMost("faults after 5,000 random presses", fault == null ? 0 : 1, 0, "");
    }

    /// <summary>After each kill, every price must be there with its result, or neither of them.</summary>
    private static void Kill(Report report)
    {
        // The fixed seed gives the same series of waits in each run of the bench, though the step
        // that a kill hits still varies.
        Random moment = new(1);
        int balanced = 0;
        HashSet<string> states = [];
        for (int i = 0; i < Kills; i++)
        {
            string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
            string? before;
            using (Process child = Process.Start(new ProcessStartInfo("dotnet", [typeof(HeroReliabilityBench).Assembly.Location, Mark, folder, $"{i}"]) { RedirectStandardOutput = true })!)
            {
                // Waits until the child has its gifts saved. If the child ends without a line this
                // is null, which equals no worth, and the kill counts as unbalanced.
                before = child.StandardOutput.ReadLine();
                Thread.Sleep(moment.Next(30, 500));
                child.Kill();
                // The process must be gone before the next host opens its folder.
                child.WaitForExit();
            }

            using (Host host = Startup.Start(new HostOptions { Folder = folder }))
            {
                // An equal worth is not enough: the save must also report nothing as lost.
                balanced += Spender.Worth(host) == before && DataManager.Save.Lost.Count == 0 ? 1 : 0;
                states.Add(string.Join(' ', DataManager.Save.Resources.Resources.Values));
            }

            Directory.Delete(folder, recursive: true);
        }

        report.AtLeast("kills after which all prices match their results", balanced, Kills, "");
        // The wallet's amounts show how far the child had come. With fewer than 150 different ones
        // in 300 kills, too many would have struck at the same point to prove much.
        report.AtLeast("different moments at which the kills struck", states.Count, Kills / 2, "");
    }
}
