using Game.Data;
using Play;

namespace Bench.Modes;

/// <summary>A new player who can just beat the campaign's enemy level L wins the event level that ends at L in about two tries of three.</summary>
internal sealed class EventBalanceGroup : BenchGroup
{
    private const int Tries = 40;

    public override string Name => "modes-events";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        int unfinished = 0;
        foreach (EDungeonEvent type in (EDungeonEvent[])[EDungeonEvent.Gold, EDungeonEvent.Scroll, EDungeonEvent.Stone])
        {
            foreach (EventStrength strength in EventStrength.Samples)
            {
                RunReport[] runs = [.. Enumerable.Range(1, Tries).AsParallel().WithDegreeOfParallelism(3).Select(seed => EventRuns.Try(type, strength, BotProfile.New, (ulong)seed))];
                foreach (RunReport run in runs.Where(static run => run.End is not (ERunEnd.Won or ERunEnd.Lost)))
                {
                    Console.WriteLine(run);
                    unfinished++;
                }

                double won = 100.0 * runs.Count(static run => run.End == ERunEnd.Won) / Tries;
                double seconds = runs.Average(static run => run.Stages.Sum(static stage => stage.Seconds));
                report.AtMost($"{type} {strength.Level}: {won:0} % won, {seconds:0} s of fighting; distance from 67 %", Math.Abs(won - 67), 15, "%");
            }
        }

        report.AtMost("runs that were neither won nor lost", unfinished, 0, "");
    }
}
