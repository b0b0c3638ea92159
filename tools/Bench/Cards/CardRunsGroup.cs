/*
 * Plays a LoadoutRun for each seed from 1 to Runs, three at a time, then prints the problems they
 * collected and the sums of their counts, and reports the number of problems against an aim of
 * zero.
 */
using Play;

namespace Bench.Cards;

/// <summary>Bots play 200 runs with random heroes, items and cards.</summary>
internal sealed class CardRunsGroup : BenchGroup
{
    private const int Runs = 200;
    private const int Rooms = 5;
    private const int Threads = 3;

    public override string Name => "cards-runs";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        LoadoutRun[] runs = [.. Enumerable.Range(1, Runs).AsParallel().WithDegreeOfParallelism(Threads).Select(static seed => new LoadoutRun((ulong)seed, Rooms).Play())];
        string[] problems = [.. runs.SelectMany(static run => run.Problems)];
        Array.ForEach(problems, Console.WriteLine);
        // Adds up equal keys across the runs: 3 of a name in one run and 4 in another print as "7
        // name".
        IEnumerable<string> totals = runs.SelectMany(static run => run.Counts)
            .GroupBy(static count => count.Key, static (name, counts) => $"{counts.Sum(static count => count.Value)} {name}");
        Console.WriteLine(string.Join(", ", totals));
        report.AtMost($"exceptions, immortal heroes and wrong stats in {Runs} runs", problems.Length, 0, "");
    }
}
