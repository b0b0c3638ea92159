/*
 * Tests the shop in two independent parts. OpenChests measures each kind of chest on one host and
 * reports the summed faults and the worst deviation of all kinds. Press plays separate seeded
 * games in parallel, each with its own bot, and gathers a fault text and the visited names from
 * each.
 */
using Engine;
using Game.App;
using Game.Data;
using Play;
using Viewer;

namespace Bench.Shop;

/// <summary>The odds of 100,000 chests, and random presses in the shop and its offers.</summary>
internal sealed class ShopReliabilityGroup : BenchGroup
{
    private const int Lanes = 3;
    private const int Chests = 100_000;
    private const int Presses = 5000;

    /// <summary>A store that never answers blocks its product until the next start, so each game gets only a part of the presses.</summary>
    private const int PressesPerGame = 250;

    public override string Name => "shop-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        OpenChests(report);
        Press(report);
    }

    private static void OpenChests(Report report)
    {
        using Host host = Startup.Start();
        EChest[] kinds = Enum.GetValues<EChest>();
        // Whole-number division gives each kind the same number of chests, whatever its weight in
        // the game.
        ChestOdds[] odds = [.. kinds.Select(kind => ChestOdds.Measure(host, kind, Chests / kinds.Length))];
        report.AtMost("100,000 chests: missed guarantees and wrong drops", odds.Sum(static one => one.Faults), 0, "");
        report.AtMost("largest deviation of a drop from its weight", odds.Max(static one => one.LargestDeviation), 4.5, "sigma");
    }

    /// <summary>
    /// Plays 5,000 / 250 = 20 games with seeds 1 to 20, at most three at a time. A fault names its
    /// seed, so that the game can be played again.
    /// </summary>
    private static void Press(Report report)
    {
        (string? Fault, HashSet<string> Visited)[] games = [.. ParallelEnumerable.Range(1, Presses / PressesPerGame).WithDegreeOfParallelism(Lanes).Select(static seed =>
        {
            using ShopPresses bot = new((ulong)seed, AllOffers.Open);
            return (bot.Run(PressesPerGame) is { } fault ? $"seed {seed}, {fault}" : null, bot.Visited);
        })];
        Console.WriteLine($"visited: {string.Join(", ", games.SelectMany(static game => game.Visited).Distinct().Order())}");
        foreach (string fault in games.Select(static game => game.Fault).OfType<string>())
            Console.WriteLine(fault);
        // Counts games and not single faults, since a run returns one text or null.
        report.AtMost("faults in 5,000 random presses", games.Count(static game => game.Fault != null), 0, "");
    }
}
