/*
 * Checks the hall over simulated months, in raids with several ends at once, and in games that are
 * killed. A calendar or a raid trial returns null when all went well and a text when not; Count
 * prints the texts and gives their number to the report. The kills are left to TwinKills with
 * Builder as its player, and RunChild passes the arguments of a child process on to it.
 */
using Play;

namespace Bench.Hall;

/// <summary>Two months of visits, raids that end for three reasons at once, and kills while building, cutting, collecting and raiding.</summary>
internal sealed class HallReliabilityGroup : BenchGroup
{
    private const int Days = 60;
    private const int Lives = 5;
    private const int Raids = 200;

    /// <summary>The day for which the economy plans the last level, with one visit and three raids a day.</summary>
    private const int PlannedDay = 45;

    public override string Name => "hall-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        HallCalendar regular = new(seed: 1, isTroubled: false);
        HallCalendar[] troubled = [.. Enumerable.Range(1, Lives).Select(static seed => new HallCalendar((ulong)seed, isTroubled: true))];
        // The lives are lazy and run only while Count reads them. The lines below use the levels
        // and days that this leaves in the calendars, so they must come after it.
        report.AtMost("lives of 60 days with a wrong level or output", Count(troubled.Prepend(regular).Select(static life => life.Run(Days))), 0, "");
        Console.WriteLine($"the hall's level by day: {string.Join(", ", regular.HallLevels.DistinctBy(static day => day.Value).Select(static day => $"{day.Value} on {day.Key}"))}");
        Console.WriteLine($"with gaps, a wrong clock and a restored save all is built on the days {string.Join(", ", troubled.Select(static life => life.DayAllBuilt))}");
        // A life in which not all gets built counts as day 0, which is 45 days off and fails the
        // limit of 5. Days 40 to 50 pass.
        report.AtMost($"all is built on day {regular.DayAllBuilt}; distance from day {PlannedDay}", Math.Abs((regular.DayAllBuilt ?? 0) - PlannedDay), 5, "days");

        report.AtMost($"of {Raids} raids with three ends at once, those without one panel and credit",
            Count(ParallelEnumerable.Range(1, Raids).WithDegreeOfParallelism(3).Select(static seed => RaidTrials.EndThreeTimes((ulong)seed))), 0, "");

        TwinKills<Builder>.Run(report, longestLife: 900);
    }

    public override bool RunChild(string[] arguments) => TwinKills<Builder>.RunChild(arguments);

    /// <summary>
    /// Reads the sequence once into a list, since reading it again would run the lives or raids
    /// again. OfType drops the nulls, which stand for no fault.
    /// </summary>
    private static int Count(IEnumerable<string?> faults)
    {
        List<string> found = [.. faults.OfType<string>()];
        found.ForEach(Console.WriteLine);
        return found.Count;
    }
}
