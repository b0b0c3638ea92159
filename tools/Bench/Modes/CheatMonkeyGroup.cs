/*
 * Presses at random through 30 headless games, three at a time, and looks for any in which a cheat
 * was met. Play runs one game by its seed and returns the fault, or null, with the screens
 * visited. Run prints the faults and reports how many games had one.
 */
using Engine;
using Play;

namespace Bench.Modes;

/// <summary>Random input in players' games whose settings switch the console on without listing them as testers.</summary>
internal sealed class CheatMonkeyGroup : BenchGroup
{
    private const int Games = 30;
    private const int Presses = 2000;

    public override string Name => "modes-monkey";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        (string? Found, IReadOnlyCollection<Type> Visited)[] games = [.. Enumerable.Range(1, Games).AsParallel().WithDegreeOfParallelism(3).Select(Play)];
        foreach (string found in games.Select(static game => game.Found).OfType<string>())
            Console.WriteLine(found);

        report.AtMost($"of {Games} games of up to {Presses} random presses, those that met a cheat", games.Count(static game => game.Found != null), 0, "");
        // Without this, presses that got stuck on a few screens would also find no cheat and pass.
        report.AtLeast("kinds of screens that they saw", games.SelectMany(static game => game.Visited).Distinct().Count(), 20, "");
    }

    private static (string?, IReadOnlyCollection<Type>) Play(int seed)
    {
        using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed, FailsOnError = false, ConsoleLevel = LogLevel.Error });
        CheatMonkey monkey = new(game);
        // Run must be evaluated before Visited is read; the order within the tuple ensures it.
        return (monkey.Run(Presses), monkey.Visited);
    }
}
