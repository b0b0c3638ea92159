using System.Diagnostics;
using Bench.Money;
using Engine;
using Game.App;
using Game.Data;
using Play;

namespace Bench.Shop;

/// <summary>The odds of 100,000 chests, random presses in the shop and its offers, and kills of a player who shops.</summary>
internal sealed class ShopReliabilityGroup : BenchGroup
{
    private const string Mark = "--shopper";
    private const int Lanes = 3;
    private const int Chests = 100_000;
    private const int Presses = 5000;
    private const int Kills = 300;

    /// <summary>A store that never answers blocks its product until the next start, so each game gets only a part of the presses.</summary>
    private const int PressesPerGame = 250;

    public override string Name => "shop-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        OpenChests(report);
        Press(report);
        Kill(report);
    }

    public override bool RunChild(string[] arguments)
    {
        if (arguments is not [Mark, var folder, var seed])
            return false;

        using Shopper shopper = new(ulong.Parse(seed), folder);
        while (true)
        {
            Console.WriteLine("step");
            shopper.Step();
        }
    }

    private static void OpenChests(Report report)
    {
        using Host host = Startup.Start();
        EChest[] kinds = Enum.GetValues<EChest>();
        ChestOdds[] odds = [.. kinds.Select(kind => ChestOdds.Measure(host, kind, Chests / kinds.Length))];
        report.AtMost("100,000 chests: missed guarantees and wrong drops", odds.Sum(static one => one.Faults), 0, "");
        report.AtMost("largest deviation of a drop from its weight", odds.Max(static one => one.LargestDeviation), 4.5, "sigma");
    }

    private static void Press(Report report)
    {
        (string? Fault, HashSet<string> Visited)[] games = [.. InLanes(Presses / PressesPerGame).Select(static seed =>
        {
            using ShopPresses bot = new((ulong)seed);
            return (bot.Run(PressesPerGame) is { } fault ? $"seed {seed}, {fault}" : null, bot.Visited);
        })];
        Console.WriteLine($"visited: {string.Join(", ", games.SelectMany(static game => game.Visited).Distinct().Order())}");
        foreach (string fault in games.Select(static game => game.Fault).OfType<string>())
            Console.WriteLine(fault);
        report.AtMost("faults in 5,000 random presses", games.Count(static game => game.Fault != null), 0, "");
    }

    private static void Kill(Report report)
    {
        using ScratchFolder folder = new();
        int[] steps = [.. InLanes(Kills).Select(seed => KillAndRestart(folder[$"{seed}"], seed))];
        report.AtLeast("kills after which every price is there with its goods, once", steps.Count(static step => step >= 0), Kills, "");
        report.AtLeast("steps that those saves had kept", steps.Where(static step => step > 0).Sum(), Kills, "");
    }

    /// <summary>
    /// The same seed plays the same steps, so a twin that is not killed lists every state that lies between two whole steps.
    /// Returns the step whose state the restarted game has, or -1 if it has none of them.
    /// </summary>
    private static int KillAndRestart(string folder, int seed)
    {
        int begun;
        using (Process child = MoneyGame.StartChild(Mark, folder, $"{seed}"))
        {
            child.StandardOutput.Peek();
            Thread.Sleep(new Random(seed).Next(50, 1500));
            child.Kill();
            begun = child.StandardOutput.ReadToEnd().Count(static letter => letter == '\n');
            child.WaitForExit();
        }

        string found = Shopper.HoldingsAfterRestart(folder);
        using Shopper twin = new((ulong)seed, folder: null);
        for (int step = 0; step <= begun; step++, twin.Step())
        {
            if (Shopper.Holdings() == found)
                return step;
        }

        Console.WriteLine($"seed {seed}, killed in step {begun}: {found}");
        return -1;
    }

    private static ParallelQuery<int> InLanes(int count) => ParallelEnumerable.Range(1, count).WithDegreeOfParallelism(Lanes);
}
