using Engine;
using Play;

namespace Bench.Guilds;

/// <summary>Three games on one guild store, pressed at random while connections drop and days and weeks turn.</summary>
internal sealed class GuildMonkeyGroup : BenchGroup
{
    private const int Presses = 5000;

    public override string Name => "guild-monkey";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        GuildMonkey[] monkeys = [.. Enumerable.Range(1, 3).AsParallel().WithDegreeOfParallelism(3).Select(Play)];
        string[] problems = [.. monkeys.SelectMany(static monkey => monkey.Problems)];
        Array.ForEach([.. problems.Distinct().Take(20)], Console.WriteLine);
        IGrouping<string, int>[] pressed = [.. monkeys.SelectMany(static monkey => monkey.Pressed).GroupBy(static kind => kind.Key, static kind => kind.Value)];
        Console.WriteLine(string.Join(", ", pressed.Select(static kind => $"{kind.Key} {kind.Sum()}")));
        report.AtMost($"errors, overlays and differences in {monkeys.Length} times {Presses} presses", problems.Length, 0, "");
        report.AtLeast("kinds of buttons that were pressed", pressed.Length, 35, "");
    }

    private static GuildMonkey Play(int seed)
    {
        using GuildParty party = new(new HostOptions { Seed = (ulong)seed, FailsOnError = false, ConsoleLevel = LogLevel.Error });
        GuildMonkey monkey = new(party, seed);
        monkey.Run(Presses);
        return monkey;
    }
}
