/*
 * Sends round after round of donations from a crowd to one server and notes the server's working
 * set after each. Memory late in the run is then compared with memory shortly after the warm-up.
 */
using Bench.Money;
using GuildProtocol;

namespace Bench.Guilds;

/// <summary>A server under load for twenty minutes, whose memory must stay level.</summary>
internal sealed class SoakServerGroup : BenchGroup
{
    private const int Players = 1000;
    private const int Senders = 200;

    /// <summary>Each takes a few seconds.</summary>
    private const int Rounds = 200;

    public override string Name => "soak-server";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        using ServerProcess server = new(folder["server"]);
        using Crowd crowd = Crowd.Gather(Players, server).Result;
        double[] megabytes = [.. Enumerable.Range(0, Scaled(Rounds)).Select(_ =>
        {
            crowd.Send(static _ => new Donate(1), Senders).Wait();
            return server.Megabytes;
        })];

        // The first tenth warms up.
        int tenth = Math.Max(megabytes.Length / 10, 1);
        // Of 200 rounds a tenth is 20, so rounds 21 to 40 are compared with 181 to 200. A single
        // round leaves nothing after the skip, and its own value then serves as the early one.
        double early = megabytes.Skip(tenth).Take(tenth).DefaultIfEmpty(megabytes[0]).Average(), late = megabytes.TakeLast(tenth).Average();
        report.AtMost($"the server's memory after {megabytes.Length} rounds of donations, from {early:0} MB", late, early * 1.1, "MB");
    }
}
