using System.Diagnostics;
using System.Globalization;
using System.Net;
using Bench.Money;
using GuildProtocol;
using GuildTools;

namespace Bench.Guilds;

/// <summary>What one computer can do to a server with its usual limits, and what the other players notice of it.</summary>
internal sealed class ServerAttacksGroup : BenchGroup
{
    private const string Mark = "--attack";
    private const int Lanes = 64;
    private const int Players = 4;

    private static readonly TimeSpan Duration = TimeSpan.FromSeconds(10);
    private static readonly IPAddress Stranger = IPAddress.Parse("127.0.0.2");

    private static readonly Dictionary<string, Func<Attacker, Task>> Attacks = new()
    {
        ["posts to the negotiation"] = static attacker => attacker.Post(GuildAddress.HubPath + "/negotiate", Lanes),
        ["10,000 idle sockets"] = static attacker => attacker.Idle(10_000),
        ["connecting again and again"] = static attacker => attacker.Reconnect(Lanes),
        ["commands of one player"] = static attacker => attacker.Flood(Lanes, static _ => Greeting(0), static _ => new Donate(1).ToJson()),
        ["commands of many players"] = static attacker => attacker.Flood(Lanes, Greeting, static lane => new PutMember($"stranger{lane}", "Fool", 1).ToJson()),
        ["reads"] = static attacker => attacker.Flood(Lanes, Greeting, static _ => new ReadGuildPage(0, 50).ToJson()),
        ["searches"] = static attacker => attacker.Flood(Lanes, Greeting, static _ => new SearchGuilds("nobody").ToJson()),
        ["wrong keys"] = static attacker => attacker.Flood(Lanes, static _ => null, static _ => PlayerKey.Greet("player0", "wrong", GuildAddress.Local, isForeground: true).ToJson()),
        ["nonsense"] = static attacker => attacker.Flood(Lanes, Greeting, static _ => new string('[', GuildLimits.Default.MessageBytes)),
    };

    public override string Name => "server-attacks";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        foreach (string attack in Attacks.Keys)
        {
            using ServerProcess server = new(folder[attack.Replace(' ', '-')], isLimited: true);
            Measure(report, server, attack).GetAwaiter().GetResult();
        }
    }

    public override bool RunChild(string[] arguments)
    {
        if (arguments is not [Mark, var attack, var address])
            return false;

        Attacks[attack](new Attacker(GuildAddress.Parse(address), Stranger, Duration)).Wait();
        return true;
    }

    private static async Task Measure(Report report, ServerProcess server, string attack)
    {
        List<RawClient> players = [];
        for (int number = 0; number < Players; number++)
        {
            players.Add(await server.Join($"player{number}"));
            await players[^1].Found($"Guild {number}");
        }

        double before = await Delay(players);
        using Process attacker = MoneyGame.StartChild(Mark, attack, $"{server.Address}");
        await Task.Delay(TimeSpan.FromSeconds(2));
        double during = await Delay(players);
        await attacker.WaitForExitAsync();

        report.AtMost(string.Create(CultureInfo.InvariantCulture, $"{attack}: a command takes longer than {before:0.#} ms by"), during - before, 20, "ms");
        report.AtMost($"{attack}: peak memory", server.PeakMegabytes, 150, "MB");
        players.ForEach(static player => player.Dispose());
    }

    /// <summary>The time within which 95 of 100 donations are answered, at a pace that the limits allow.</summary>
    private static async Task<double> Delay(List<RawClient> players)
    {
        double[][] delays = await Task.WhenAll(players.Select(static async player =>
        {
            List<double> times = [];
            for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < Duration / 2; await Task.Delay(110))
            {
                long sent = Stopwatch.GetTimestamp();
                await player.Do(new Donate(1));
                times.Add(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
            }

            return times.ToArray();
        }));
        double[] all = [.. delays.SelectMany(static times => times).Order()];
        return all[all.Length * 95 / 100];
    }

    private static Hello Greeting(int lane) => PlayerKey.Greet($"stranger{lane}", $"key{lane}", GuildAddress.Local, isForeground: true);
}
