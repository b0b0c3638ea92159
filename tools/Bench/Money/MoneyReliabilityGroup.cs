using Viewer;

namespace Bench.Money;

/// <summary>Kills the game during purchases, and sends thousands of requests to services that misbehave.</summary>
internal sealed class MoneyReliabilityGroup : BenchGroup
{
    private const int Kills = 300;
    private const int Lanes = 3;
    private const int Requests = 5000;

    /// <summary>A store that never answers blocks its product until the next start, so each game gets only a few requests.</summary>
    private const int RequestsPerGame = 20;

    public override string Name => "money-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        int faults = ParallelEnumerable.Range(1, Requests / RequestsPerGame).WithDegreeOfParallelism(Lanes)
            .Sum(static seed => UnreliableRequests.CountFaults((ulong)seed, RequestsPerGame));
        report.AtMost("faults in 5,000 requests to unreliable ads and store", faults, 0, "");

        using ScratchFolder folder = new();
        KilledBuyer.Result[] lanes = [.. ParallelEnumerable.Range(0, Lanes).Select(lane => KilledBuyer.Survive(folder[$"buyer{lane}"], Kills / Lanes, seed: lane))];
        report.AtLeast("starts after 300 kills with each payment granted once", lanes.Sum(static lane => lane.GoodStarts), Kills, "");
        report.AtLeast("purchases that the killed games made", lanes.Sum(static lane => lane.Purchases), Kills, "");
        report.AtLeast("purchases that were granted only at the next start", lanes.Sum(static lane => lane.Recovered), 1, "");
    }

    public override bool RunChild(string[] arguments)
    {
        if (arguments is not [KilledBuyer.Mark, var folder, var firstAmount])
            return false;

        KilledBuyer.Play(folder, int.Parse(firstAmount));
        return true;
    }
}
