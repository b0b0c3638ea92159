using Play;

namespace Bench.Battle;

/// <summary>Bots play 200 seeded runs on all cores, five one after another in each game.</summary>
internal sealed class SoakGroup : BenchGroup
{
    private const int Games = 40;
    private const int RunsInGame = 5;
    private const int RepeatedGames = 6;

    public override string Name => "battle-soak";

    public override bool IsLong => true;

    public override void Run(Report report) => Measure(report, dungeon: 0, Games, RepeatedGames);

    /// <param name="repeated">How many of the seeds are played a second time.</param>
    public static void Measure(Report report, int dungeon, int seeds, int repeated)
    {
        SoakResult[] results = [.. Enumerable.Range(0, seeds + repeated).AsParallel().AsOrdered().Select(game => Soak.Play(game % seeds, RunsInGame, dungeon: dungeon))];
        SoakResult[] games = results[..seeds];
        RunReport[] runs = [.. games.SelectMany(static game => game.Runs)];
        string[] problems = [.. games.SelectMany(static game => game.Problems)];

        Array.ForEach(problems, Console.WriteLine);
        Console.WriteLine($"{string.Join(", ", runs.CountBy(static run => run.End).Select(static end => $"{end.Value} {end.Key}"))}; {runs.Sum(static run => run.Stages.Count)} rooms");
        report.AtLeast($"world {dungeon + 1}: runs that bots have played", runs.Length, seeds * RunsInGame, "");
        report.AtMost("exceptions, runs that stood still and leftovers", problems.Length, 0, "");
        report.AtMost("games that went another way with the same seed", results[seeds..].Where((again, seed) => again.Fingerprint != games[seed].Fingerprint).Count(), 0, "");
    }
}
