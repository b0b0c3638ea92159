/*
 * Checks that guild servers keep their promises when things break, first on SQLite and then on two
 * servers that share one PostgreSQL cluster. Run goes through the checks in sequence, and some of
 * them reuse a server, so each must leave it healthy for the next. Yes-or-no checks are reported
 * as 1 or 0 against a minimum of 1, and races as a distance from the right count that must be 0.
 * Recovery is awaited by polling through Eventually, which gives up after a fixed time.
 */
using System.Data.Common;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using Bench.Money;
using Dapper;
using GuildProtocol;
using GuildTools;

namespace Bench.Guilds;

/// <summary>Races through two servers, outages, a client that stops reading, and kills of servers and games.</summary>
internal sealed class ServerReliabilityGroup : BenchGroup
{
    private const int DroppedPlayers = 5000;

    /// <summary>
    /// The longest that Eventually polls. It must stay above the 5 seconds allowed for the drop, or
    /// a slow drop could pass as a fast one.
    /// </summary>
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(15);

    public override string Name => "server-reliability";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        using (ServerProcess server = new(folder["sqlite"]))
        {
            report.AtLeast("a client that stops reading is dropped while others go on", DropsDeafClient(server).Result ? 1 : 0, 1, "");
            bool survives = SurvivesOutage(server, () => server.LimitFileSize(1024), () => server.LimitFileSize(null)).Result;
            report.AtLeast("a full disk fails commands and /health, and passes", survives ? 1 : 0, 1, "");
            KilledGuildBuyer.Run(report, "SQLite", server, () => ServerGroup.ConnectToSqlite(folder["sqlite"]), folder["buyer"]);
        }

        // A server and folder of its own, so that the presences counted are those of this crowd
        // and not of players from earlier checks.
        using (ServerProcess server = new(folder["drop"]))
            report.AtMost("5,000 players who drop at once are offline after", TimeDrop(server, ServerGroup.ConnectToSqlite(folder["drop"])).Result, 5, "s");

        using (ServerProcess server = new(folder["storm"]))
        {
            using GuildStorm onSqlite = new("SQLite", [server], () => ServerGroup.ConnectToSqlite(folder["storm"]));
            onSqlite.Run(report);
        }

        using PostgresCluster postgres = new();
        using ServerProcess first = new(folder["first"], postgres), second = new(folder["second"], postgres);
        Races(report, [first, second]).Wait();
        report.AtLeast("an absent database fails commands and /health, and passes", SurvivesOutage(first, postgres.Crash, postgres.Start).Result ? 1 : 0, 1, "");
        KilledGuildBuyer.Run(report, "PostgreSQL", first, postgres.Connect, folder["postgres-buyer"]);
        using GuildStorm storm = new("PostgreSQL", [first, second], postgres.Connect, postgres);
        storm.Run(report);
    }

    /// <summary>
    /// Forwards the arguments of a child process to KilledGuildBuyer, the check in this group that
    /// handles them.
    /// </summary>
    public override bool RunChild(string[] arguments) => KilledGuildBuyer.RunChild(arguments);

    /// <summary>Each of them has mates who hear of it.</summary>
    private static async Task<double> TimeDrop(ServerProcess server, DbConnection database)
    {
        using (database)
        using (Crowd crowd = await Crowd.Gather(DroppedPlayers, server))
        {
            // Closes the connections now, before the clock starts. The using statement disposes
            // the crowd again at the end, so its Dispose must bear a second call.
            crowd.Dispose();
            long start = Stopwatch.GetTimestamp();
            // The result can be ignored: if the time runs out, at least 15 seconds have passed,
            // which is over the limit of 5.
            await Eventually(async () => await database.ExecuteScalarAsync<int>("SELECT COUNT(*) FROM presences") == 0);
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        }
    }

    private static async Task Races(Report report, ServerProcess[] servers)
    {
        using Crowd crowd = await Crowd.Gather(Guild.MaxMembers - 1, servers);
        // The crowd is one short of a full guild, so this hall has one seat left to race for.
        Crowd.Hall hall = crowd.Halls[0];
        // Even numbers join the first server and odd ones the second, 32 each, so the race for the
        // seat also runs between processes and not just inside one.
        RawClient[] racers = await Task.WhenAll(Enumerable.Range(0, 64).Select(number => servers[number % 2].Join($"racer{number}")));
        Answer[] joins = await Task.WhenAll(racers.Select(racer => racer.Ask(new AddMember(racer.Id, hall.Id))));
        RawClient[] winners = [.. racers.Where((_, index) => joins[index].Outcome == EOutcome.Success)];
        // No winner and two winners both give a distance of 1, so either fails.
        report.AtMost("of 64 players who want the last seat, more or fewer than one", Math.Abs(winners.Length - 1), 0, "");

        // Donations start without waiting for each other. With 29 members and one winner, 30 * 100
        // donations of one point make 3,000; a total of 2,999 or 3,001 is off by 1 and fails.
        await Task.WhenAll(hall.Members.Concat(winners).SelectMany(static member => Enumerable.Range(0, 100).Select(_ => member.Do(new Donate(1)))));
        report.AtMost("points lost or doubled of 30 times 100 donations at once", Math.Abs((await racers[0].Read<Guild>(ENode.Guild, hall.Id))!.GuildPoint - 3000), 0, "");
        Array.ForEach(racers, static racer => racer.Dispose());
    }

    /// <summary>
    /// Returns true only if a command is answered as unavailable and the health check fails during
    /// the outage, and both work again afterwards. The player joins before the outage, so it is the
    /// command that is tested and not the joining.
    /// </summary>
    private static async Task<bool> SurvivesOutage(ServerProcess server, Action begin, Action end)
    {
        using RawClient player = await server.Join("patient");
        begin();
        bool fails = (await player.Ask(new PutMember(player.Id, "During", 1))).Outcome == EOutcome.Unavailable && !await server.IsHealthy();
        // Runs before the result is judged, so the server gets its disk or database back even when
        // the outage went unnoticed.
        end();
        return fails && await Eventually(server.IsHealthy)
            && await Eventually(async () => (await player.Ask(new PutMember(player.Id, "After", 1))).Outcome == EOutcome.Success);
    }

    /// <summary>The deaf client watches a chat 64 times. It must be dropped before the idle timeout would close its connection.</summary>
    private static async Task<bool> DropsDeafClient(ServerProcess server)
    {
        using RawClient talker = await server.Join("talker");
        string guild = await talker.Found("Loud");
        using ClientWebSocket deaf = new() { Options = { Proxy = null } };
        await deaf.ConnectAsync(new UriBuilder(server.Address.Hub) { Scheme = "ws" }.Uri, CancellationToken.None);
        // The frames are written by hand on a bare socket because a normal client would read what
        // arrives. This handshake has to come first, as SignalR's JSON protocol demands.
        await Write(new { protocol = "json", version = 1 });
        await Send(PlayerKey.Greet("deaf", "key", server.Address.Name, isForeground: true));
        await Send(new PutMember("deaf", "Deaf", 1));
        await Send(new AddMember("deaf", guild));
        for (int id = 0; id < GuildLimits.Default.ListenersPerConnection; id++)
            await Send(new Watch(id, new RecordPath(ENode.Chat, guild)));

        // The client must be seen online first; otherwise a client that never got in would pass as
        // dropped. A missing member record gives null, which equals neither true nor false, so it
        // satisfies neither wait.
        return await Eventually(async () => await IsOnline() == true) && await Eventually(async () =>
        {
            // With 64 watches, 100 messages make 6,400 copies of full length for a socket that
            // nobody reads. Each message is awaited, so the talker must also be served meanwhile.
            for (int message = 0; message < 100; message++)
                await talker.Do(new SendMessage(talker.Id, guild, new string('x', GuildLimits.Default.ChatLength)));
            return await IsOnline() == false;
        });

        async Task<bool?> IsOnline() => (await talker.Read<Member>(ENode.Member, "deaf"))?.Status;
        Task Send(Request request) => Write(new { type = 1, target = ServerMessage.SendMethod, arguments = new object[] { 1, request.ToJson() } });
        // Callers await each write, because a ClientWebSocket allows one send at a time. The
        // character 0x1E marks the end of a message.
        Task Write(object frame) => deaf.SendAsync(Encoding.UTF8.GetBytes(JsonSerializer.Serialize(frame) + '\x1e'), WebSocketMessageType.Text, true, CancellationToken.None);
    }

    private static async Task<bool> Eventually(Func<Task<bool>> condition)
    {
        // The deadline is checked only between attempts, so a slow condition can overrun it.
        // Exceptions of the condition are not caught and end the wait.
        for (DateTime end = DateTime.UtcNow + Timeout; DateTime.UtcNow < end; await Task.Delay(20))
        {
            if (await condition())
                return true;
        }

        return false;
    }
}
