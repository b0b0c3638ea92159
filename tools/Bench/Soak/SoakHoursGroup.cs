using Play;

namespace Bench.Soak;

/// <summary>
/// One game plays battles of all modes and visits all screens for two hours of its own time. The first round, which is not
/// counted, creates what lives as long as the game.
/// </summary>
internal sealed class SoakHoursGroup : BenchGroup
{
    private const double Minutes = 120;
    private const double MostGrowthPercent = 5;

    /// <summary>The home screen has more of them on some days, when it shows more offers.</summary>
    private const double MostObjectGrowthPercent = 10;

    public override string Name => "soak-hours";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using Play.Soak soak = new(seed: 9, dungeon: 9);
        List<Footprint> footprints = [];
        IReadOnlyList<string> problems;
        do
        {
            soak.SeeScreens();
            problems = soak.PlayRound(footprints.Count, lastStage: 2);
            footprints.Add(Footprint.Take());
            Console.WriteLine(footprints[^1]);
        }
        while (footprints[^1].Minutes < footprints[0].Minutes + Minutes * Scale);

        foreach (string problem in problems)
            Console.WriteLine(problem);
        (Footprint first, Footprint last) = (footprints[0], footprints[^1]);
        report.AtMost("exceptions, battles that stood still and leftovers", problems.Count, 0, "");
        report.AtMost("listeners beyond those of the first round", last.Listeners - first.Listeners, 0, "");
        report.AtMost("objects beyond those of the first round", 100.0 * last.Objects / first.Objects - 100, MostObjectGrowthPercent, "%");
        report.AtMost("memory beyond that of the first round", 100 * last.Megabytes / first.Megabytes - 100, MostGrowthPercent, "%");
    }
}
