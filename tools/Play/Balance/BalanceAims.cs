/*
 * Turns the measured balance of a world into aims, which pair a figure with its wanted range. Of
 * joins the aims of the first world or of a later one with those that hold for all worlds. The
 * first world also has a plan per stage, which the chart and the tables show beside the measured
 * figures but which no aim here checks.
 */
namespace Play;

/// <summary>What a world should be like for each kind of player.</summary>
public static class BalanceAims
{
    /// <summary>The plan of the first world for a new player, stage by stage: seconds in the room, and health in percent at its door.</summary>
    private static readonly (int Seconds, int Health)[] FirstWorldPlan =
    [
        (27, 100), (28, 100), (28, 94), (32, 89), (23, 82), (42, 94), (38, 90), (38, 83), (18, 84), (53, 84),
        (42, 81), (42, 67), (41, 62), (42, 57), (31, 55), (41, 75), (45, 60), (33, 54), (18, 73), (64, 75),
        (51, 77), (49, 59), (46, 47), (47, 49), (35, 50), (35, 71), (49, 60), (51, 50), (18, 70), (64, 73),
    ];

    /// <summary>
    /// Stages count from 1 and dungeons from 0. Other worlds have no plan and give null; in the
    /// first, a stage outside 1 to 30 throws.
    /// </summary>
    public static (int Seconds, int Health)? PlanOf(int dungeon, int stage) => dungeon == 0 ? FirstWorldPlan[stage - 1] : null;

    public static IReadOnlyList<Aim> Of(WorldBalance world) => [.. world.Dungeon == 0 ? FirstWorld(world) : LaterWorld(world), .. EveryWorld(world)];

    /// <summary>
    /// The average of ones and zeros is a share: if 19 of 20 careers get past stage 4 in their
    /// first run, it is 95 % and just meets the aim.
    /// </summary>
    private static IEnumerable<Aim> FirstWorld(WorldBalance world) =>
    [
        new("new players who win stages 1 to 4 at the first try", 100 * world.New.Careers.Average(static career => career.FirstEnd > 4 ? 1 : 0), 95, 100, "%"),
        new("stage of a new player's first defeat", world.New.FirstEnd, 7, 10),
        .. Hours(world, (2, 3), (1.2, 2.2), (0.7, 1.6)),
        .. Rooms(world, 25, 50),
    ];

    private static IEnumerable<Aim> LaterWorld(WorldBalance world) =>
    [
        new("stage in which the usual player's first run ends", world.Usual.FirstEnd, 5, 29),
        .. Hours(world, (3, 4), (2, 3), (1.5, 2)),
        .. Rooms(world, 30, 60),
    ];

    private static IEnumerable<Aim> EveryWorld(WorldBalance world)
    {
        // Only the new player is measured at bosses, with two aims for each boss stage.
        foreach (StageStatistics boss in world.New.Stages.Where(stage => world.IsBossStage(stage.Stage)))
        {
            yield return new($"boss of stage {boss.Stage} takes a new player", boss.Seconds, 45, 75, "s");
            yield return new($"boss of stage {boss.Stage}, tries of a new player", boss.Tries, 1, 4);
        }

        CareerRun[] runs = [.. world.Players.SelectMany(static player => player.Runs)];
        CareerRun[] lost = [.. runs.Where(static run => run.Report.End == ERunEnd.Lost)];
        // Counts lost runs by the ordinary stage in which they ended and takes the highest count;
        // DefaultIfEmpty makes it 0 if there are none.
        int worst = lost.Where(run => !world.IsBossStage(run.LastStage)).CountBy(static run => run.LastStage).Select(static stage => stage.Value).DefaultIfEmpty().Max();
        // The share is of all lost runs, those at bosses included: 12 of 50 in one stage are 24 %
        // and miss the aim. Max avoids a division by zero when no run was lost.
        yield return new("most defeats in one ordinary stage", 100.0 * worst / Math.Max(lost.Length, 1), 0, 20, "%");
        // With 0 as both limits, a single such run misses the aim; so does a single career below.
        yield return new("runs that got stuck or failed", runs.Count(static run => run.Report.End is ERunEnd.Stuck or ERunEnd.Failed), 0, 0);
        yield return new("careers that never passed the world", world.Players.Sum(static player => player.Careers.Count(static career => !career.HasWon)), 0, 0);
    }

    /// <summary>
    /// Players and ranges are paired by position, so ranges must follow the order of world.Players;
    /// Zip drops what has no partner.
    /// </summary>
    private static IEnumerable<Aim> Hours(WorldBalance world, params (double Least, double Most)[] ranges) =>
        world.Players.Zip(ranges, static (player, range) => new Aim($"the world takes the {player.Name} player", player.Hours, range.Least, range.Most, "h"));

    /// <summary>Rooms without a fight are left out.</summary>
    private static IEnumerable<Aim> Rooms(WorldBalance world, double least, double most)
    {
        // Sorting by time puts the shortest room first and the longest last. Rooms that were never
        // cleared are left out, and times are rounded before the check, so 24.6 s meets a least of
        // 25.
        StageStatistics[] rooms = [.. world.New.Stages.Where(stage => stage is { HasFight: true, WinRate: > 0 } && !world.IsBossStage(stage.Stage)).OrderBy(static stage => stage.Seconds)];
        return rooms.Length == 0 ? [] :
        [
            new($"shortest ordinary room of a new player (stage {rooms[0].Stage})", Math.Round(rooms[0].Seconds), least, most, "s"),
            new($"longest ordinary room of a new player (stage {rooms[^1].Stage})", Math.Round(rooms[^1].Seconds), least, most, "s"),
        ];
    }
}
