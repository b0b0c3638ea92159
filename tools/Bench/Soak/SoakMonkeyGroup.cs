/*
 * Lets an UnsteadyWorld press at random in 20 separate games that run in parallel. Play returns a
 * problem or null together with the kinds of screens seen, and Run counts the games with a problem
 * and the distinct kinds over all games.
 */
using Engine;
using Play;

namespace Bench.Soak;

/// <summary>Random input, from fresh and from rich saves, while the date jumps and outside services fail.</summary>
internal sealed class SoakMonkeyGroup : BenchGroup
{
    private const int Games = 20;
    private const int Presses = 10_000;

    public override string Name => "soak-monkey";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        // Scaling changes the length of a game and not the number of games, so each seed is still
        // played.
        int presses = Scaled(Presses);
        (string? Problem, IReadOnlyCollection<Type> Visited)[] games = [.. Enumerable.Range(0, Games).AsParallel().Select(seed => Play(seed, presses))];
        foreach (string problem in games.Select(static game => game.Problem).OfType<string>())
            Console.WriteLine(problem);

        report.AtMost($"of {Games} games of up to {presses} random presses, those with an exception or a screen without a way on", games.Count(static game => game.Problem != null), 0, "");
        report.AtLeast("kinds of screens that they saw", games.SelectMany(static game => game.Visited).Distinct().Count(), 60, "");
    }

    private static (string?, IReadOnlyCollection<Type>) Play(int seed, int presses)
    {
        using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed, ConsoleLevel = LogLevel.Error });
        if (seed % 2 == 1)
            RichSave.Apply(game.Host, dungeon: seed / 2);
        // Odd seeds have a rich save by now, with the dungeon from seed / 2: seed 1 gives 0 and
        // seed 19 gives 9.
        UnsteadyWorld world = new(game);
        try
        {
            return (world.Run(presses) is { } problem ? $"seed {seed}, {problem}" : null, world.Visited);
        }
        catch (Exception error)
        {
            // An exception becomes this game's problem, so the other games go on and the screens
            // seen until then still count.
            return ($"seed {seed}: {error}", world.Visited);
        }
    }
}
