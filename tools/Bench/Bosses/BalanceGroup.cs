using System.Diagnostics;
using Play;

namespace Bench.Bosses;

/// <summary>Careers through the first world. The bots' own command measures any world, and draws the picture.</summary>
internal sealed class BalanceGroup : BenchGroup
{
    /// <summary>With a third of them, the share of defeats in one stage moves by some per cent from sample to sample.</summary>
    private const int Careers = 24;

    public override string Name => "balance";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        long start = Stopwatch.GetTimestamp();
        WorldBalance world = WorldBalance.Measure(dungeon: 0, Careers, Environment.ProcessorCount);
        Console.WriteLine(BalanceTables.Of(world));
        report.AtMost("aims of the first world that are missed", BalanceAims.Of(world).Count(static aim => !aim.IsMet), 0, "");
        report.AtMost("measuring the first world", Stopwatch.GetElapsedTime(start).TotalMinutes, 10, "min");
    }
}
