/*
 * Plays each seeded game twice and compares the two fingerprints to see whether a seed always
 * leads the same way. Seeds run in parallel, but the two plays of a seed follow each other on one
 * worker. The seed also picks the world, by its remainder, so the games are spread over all
 * worlds.
 */
using Game.Visuals;
using Play;

namespace Bench.Soak;

/// <summary>Bots play 1,000 seeded battles over all modes and worlds, and all of them a second time.</summary>
internal sealed class SoakBattlesGroup : BenchGroup
{
    private const int Games = 100;
    private const int Rounds = 2;
    private const int BattlesInRound = 5;

    public override string Name => "soak-battles";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        (SoakResult First, SoakResult Second)[] games =
        [
            .. Enumerable.Range(0, Scaled(Games))
                .AsParallel()
                .AsOrdered()
                .Select(seed => (Play.Soak.Play(seed, Rounds, seed % Backdrop.WorldCount), Play.Soak.Play(seed, Rounds, seed % Backdrop.WorldCount))),
        ];
        // Battles and problems are taken from the first play only; the second serves just the
        // comparison of fingerprints.
        RunReport[] battles = [.. games.SelectMany(static game => game.First.Runs)];
        string[] problems = [.. games.SelectMany(static game => game.First.Problems)];

        Array.ForEach(problems, Console.WriteLine);
        IEnumerable<string> ends = battles.CountBy(static battle => battle.End).Select(static end => $"{end.Value} {end.Key}");
        Console.WriteLine($"{string.Join(", ", ends)}; {battles.Sum(static battle => battle.Stages.Count)} rooms");
        // The aim follows the scaled number of games: 100 games give 100 * 2 * 5 = 1,000 battles.
        report.AtLeast("battles that bots have played", battles.Length, games.Length * Rounds * BattlesInRound, "");
        report.AtMost("exceptions, battles that stood still and leftovers", problems.Length, 0, "");
        report.AtMost("games that went another way with the same seed", games.Count(static game => game.First.Fingerprint != game.Second.Fingerprint), 0, "");
    }
}
