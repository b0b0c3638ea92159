/*
 * Runs three lanes of PayingPlayer.Survive side by side, each with its own folder and seed, and
 * expects every kill to be followed by a good start and a purchase that is still there.
 */
using Bench.Money;

namespace Bench.Data;

/// <summary>Kills a <see cref="PayingPlayer"/> in the middle of writing his sections.</summary>
internal sealed class DataKillsGroup : BenchGroup
{
    /// <summary>
    /// Keep it a multiple of Lanes: each lane gets 300 / 3 = 100 kills, and the aims expect their
    /// sum to be Kills.
    /// </summary>
    private const int Kills = 300;
    private const int Lanes = 3;

    public override string Name => "data-kills";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        (int Good, int Bought)[] lanes =
            [.. ParallelEnumerable.Range(0, Lanes).WithDegreeOfParallelism(Lanes).Select(lane => PayingPlayer.Survive(folder[$"{lane}"], Kills / Lanes, seed: lane))];
        report.AtLeast($"starts in order after {Kills} kills in the middle of paying", lanes.Sum(static lane => lane.Good), Kills, "");
        report.AtLeast("purchases found in the end", lanes.Sum(static lane => lane.Bought), Kills, "");
    }
}
