/*
 * Checks long play in three parts that Run takes in turn: digging bots, each on a host of its own,
 * then one month in a single game, then the kill trials that TwinKills makes with a Grower. The
 * month returns a fault text or null, which is printed and reported as 1 or 0. RunChild passes its
 * arguments to the same TwinKills type as Run, so both must name the same player.
 */
using Engine;
using Game.App;
using Game.Meta;
using Play;

namespace Bench.Progression;

/// <summary>A bot that digs on and on, a month of daily visits, and kills while buying, spinning, researching and digging.</summary>
internal sealed class ProgressionReliabilityGroup : BenchGroup
{
    private const int Seeds = 20;
    private const int Digs = 100_000;
    private const int Days = 30;

    public override string Name => "progression-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        report.AtLeast("digs over 20 seeds that had a move", Enumerable.Range(1, Seeds).Sum(DigOn), Digs, "");

        ProgressionMonth month = new(seed: 1);
        string? fault = month.Run(Days);
        Console.WriteLine(fault ?? $"after {Days} days the shaft is {month.Depth} m deep");
        report.AtMost("restarts of a month after which a sheet or the battle had other layers", fault == null ? 0 : 1, 0, "");
        report.AtLeast("researches that ended while the game was closed", month.FinishedWhileClosed, Days / 2, "");

        TwinKills<Grower>.Run(report, longestLife: 600);
    }

    public override bool RunChild(string[] arguments) => TwinKills<Grower>.RunChild(arguments);

    private static int DigOn(int seed)
    {
        using Host host = Startup.Start(new HostOptions { Seed = (ulong)seed });
        // Each seed is asked for 100,000 / 20 = 5,000 digs. Digs must stay divisible by Seeds, or
        // the requested sum drops below the aim.
        return Digger.DigOn(host.Get<DigService>(), Digs / Seeds);
    }
}
