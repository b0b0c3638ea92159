using Game.Data;
using Play;

namespace Bench.Modes;

/// <summary>
/// A new player who can just beat the campaign's enemy level L wins the event level that ends at L in about two tries of three. The first two
/// levels are won in four of five: whoever opens a resource dungeon for the first time should come back.
/// </summary>
internal sealed class EventBalanceGroup : BenchGroup
{
    private const int Tries = 100;
    private const int FirstLevels = 2;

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

                // Chance alone moves the share of wins by up to three standard errors.
                int aim = strength.Level <= FirstLevels ? 80 : 67;
                double chance = 3 * Math.Sqrt((double)aim * (100 - aim) / Tries);
                double won = 100.0 * runs.Count(static run => run.End == ERunEnd.Won) / Tries;
                double seconds = runs.Average(static run => run.Stages.Sum(static stage => stage.Seconds));
                report.AtMost($"{type} {strength.Level}: {won:0} % won, {seconds:0} s of fighting; distance from {aim} %", Math.Abs(won - aim), chance, "%");
            }
        }

        report.AtMost("runs that were neither won nor lost", unfinished, 0, "");
    }
}
