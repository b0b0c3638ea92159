/*
 * Measures the tower's floors in parallel, prints a table row for each, then prints whether each
 * aim was met. Print first asks CountFloors, whose own host is gone again before the first floor
 * is measured. AimsOf then works on the finished statistics alone and plays nothing itself.
 */
using System.Collections.Concurrent;
using Game.App;
using Game.Modes;

namespace Play;

/// <summary>The tower's part of the balance command: a line for each floor, then the aims.</summary>
public static class TowerBalance
{
    /// <summary>How far the share of wins, over all floors of a rule, may lie from its aim.</summary>
    private const double Tolerance = 0.1;

    /// <returns>Whether all aims are met.</returns>
    public static bool Print(int tries, int threads, int seed)
    {
        // Without buffering a thread takes one floor at a time, so a slow floor does not hold up
        // others queued behind it. Results arrive in any order, hence the sort.
        FloorStatistics[] floors = [.. Partitioner.Create(Enumerable.Range(0, CountFloors()), EnumerablePartitionerOptions.NoBuffering)
            .AsParallel().WithDegreeOfParallelism(threads).Select(floor => FloorStatistics.Measure(floor, tries, seed)).OrderBy(static one => one.Floor)];
        Console.WriteLine("| Floor | Rule            |  Won | Aim | Seconds | Health | Unhurt |\n|---|---|---|---|---|---|---|");
        Array.ForEach(floors, Console.WriteLine);

        (string Text, bool IsMet)[] aims = [.. AimsOf(floors)];
        Console.WriteLine();
        foreach ((string text, bool isMet) in aims)
            Console.WriteLine($"{(isMet ? "met   " : "missed")}  {text}");
        return aims.All(static aim => aim.IsMet);
    }

    public static int CountFloors()
    {
        using Host host = Startup.Start();
        return host.Get<TowerService>().FloorCount;
    }

    private static IEnumerable<(string, bool)> AimsOf(FloorStatistics[] floors)
    {
        // Aim depends only on the rule, so the first floor of a group speaks for all.
        foreach (IGrouping<EChallenge, FloorStatistics> rule in floors.GroupBy(static floor => floor.Challenge.Challenge))
        {
            (double won, double aim) = (rule.Average(static floor => floor.Won), rule.First().Aim);
            // Each floor weighs the same: shares of 0.6 and 0.8 average 0.7, which meets an aim of
            // 0.75.
            yield return ($"{rule.Key} floors: the usual player wins {won:0%}, aim {aim:0%}", Math.Abs(won - aim) <= Tolerance);
        }

        // A floor without a count adds Rooms - Rooms = 0; one with 3 of 5 rooms cleared adds 2.
        int unbeaten = floors.Sum(static floor => floor.Rooms - (floor.RoomsClearedUnhurt ?? floor.Rooms));
        int stuck = floors.Sum(static floor => floor.Tries.Count(static one => one.End is not (ERunEnd.Won or ERunEnd.Lost)));
        yield return ($"OneHealth rooms that the good player never clears unhurt: {unbeaten}", unbeaten == 0);
        yield return ($"tries that were neither won nor lost: {stuck}", stuck == 0);
    }
}
