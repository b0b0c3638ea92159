using System.Data.Common;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using Bench.Money;
using Dapper;
using GuildProtocol;
using GuildTools;

namespace Bench.Guilds;

/// <summary>What one computer can do to a server with its usual limits, and what the players behind one router notice of it.</summary>
internal sealed class ServerAttacksGroup : BenchGroup
{
    private const string Mark = "--attack";
    private const int Lanes = 64;
    private const int Players = 32;

    /// <summary>As many as strangers have written in a guild that let them.</summary>
    private const int Entries = 10_000;

    /// <summary>Beyond those that a full guild has by itself.</summary>
    private const int FirstEntry = 100;

    private static readonly TimeSpan Duration = TimeSpan.FromSeconds(8);
    private static readonly TimeSpan Pace = TimeSpan.FromSeconds(1);
    private static readonly IPAddress Stranger = IPAddress.Parse("127.0.0.2");

    /// <summary>Each also gets the id of the guild whose members the attackers are.</summary>
    private static readonly Dictionary<string, Func<Attacker, string, Task>> Attacks = new()
    {
        ["posts to the negotiation"] = static (attacker, _) => attacker.Post(GuildAddress.HubPath + "/negotiate", Lanes),
        ["10,000 idle sockets"] = static (attacker, _) => attacker.Idle(10_000),
        ["connecting again and again"] = static (attacker, _) => attacker.Reconnect(Lanes),
        ["commands of one player"] = static (attacker, _) => attacker.Flood(Lanes, static _ => Greeting(0), static _ => new Donate(1).ToJson()),
        ["commands of one guild"] = static (attacker, _) => attacker.Flood(Lanes, Greeting, static _ => new Donate(1).ToJson()),
        ["reads"] = static (attacker, _) => attacker.Flood(Lanes, Greeting, static _ => new ReadGuildPage(0, 50).ToJson()),
        ["reads of a long chat"] = static (attacker, guild) => attacker.Flood(Lanes, Greeting, _ => ReadChat(guild)),
        ["listening to a long chat"] = static (attacker, guild) => attacker.Flood(Lanes, Greeting, _ => new Watch(1, new RecordPath(ENode.Chat, guild), After: 0).ToJson()),
        ["answers that nobody reads"] = static (attacker, guild) => attacker.Flood(Lanes, Greeting, _ => ReadChat(guild), isReading: false),
        ["searches"] = static (attacker, _) => attacker.Flood(Lanes, Greeting, static _ => new SearchGuilds("nobody").ToJson()),
        ["wrong keys"] = static (attacker, _) => attacker.Flood(Lanes, static _ => null, static _ => PlayerKey.Greet("player0", "wrong", GuildAddress.Local, isForeground: true).ToJson()),
        ["nonsense"] = static (attacker, _) => attacker.Flood(Lanes, Greeting, static _ => new string('[', GuildLimits.Default.MessageBytes)),
        ["unknown methods"] = static (attacker, _) => attacker.FloodMessages(Lanes, Greeting, static _ => """{"type":1,"invocationId":"1","target":"Nothing","arguments":[]}"""),
        ["unfitting arguments"] = static (attacker, _) => attacker.FloodMessages(Lanes, Greeting, static _ => """{"type":1,"invocationId":"1","target":"Send","arguments":["one",2]}"""),
        ["signs of life"] = static (attacker, _) => attacker.FloodMessages(Lanes, Greeting, static _ => """{"type":6}"""),
    };

    public override string Name => "server-attacks";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        Try((server, connect, name) => ReturnAtOnce(report, server, connect, name));
        Try((server, _, name) => ListenNextDoor(report, server, name));
        foreach (string attack in Attacks.Keys)
            Try((server, connect, name) => Measure(report, server, connect, $"{name}, {attack}", attack));
    }

    public override bool RunChild(string[] arguments)
    {
        if (arguments is not [Mark, var attack, var address, var guild])
            return false;

        Attacks[attack](new Attacker(GuildAddress.Parse(address), Stranger, Duration), guild).Wait();
        return true;
    }

    /// <summary>Runs a trial on a new server for each engine.</summary>
    private static void Try(Func<ServerProcess, Func<DbConnection>, string, Task> trial)
    {
        using ScratchFolder folder = new();
        using (ServerProcess server = new(folder["sqlite"], isLimited: true))
            trial(server, () => ServerGroup.ConnectToSqlite(folder["sqlite"]), "SQLite").GetAwaiter().GetResult();

        using PostgresCluster postgres = new();
        using ServerProcess other = new(folder["postgres"], postgres, isLimited: true);
        trial(other, postgres.Connect, "PostgreSQL").GetAwaiter().GetResult();
    }

    /// <summary>
    /// Two full guilds behind one router come back together, as after a restart of the server, and listen to what a game shows.
    /// Meanwhile, strangers have filled the log.
    /// </summary>
    private static async Task ReturnAtOnce(Report report, ServerProcess server, Func<DbConnection> connect, string name)
    {
        string[] guilds;
        using (Crowd crowd = await Crowd.Gather(2 * Guild.MaxMembers, server))
            guilds = [.. crowd.Halls.SelectMany(static hall => hall.Members.Select(_ => hall.Id))];
        foreach (string guild in guilds.Distinct())
            Flood(connect, "guild_log", guild, new GuildLog { Type = EGuildLog.AcceptJoin, Context = ["Somebody"] });
        await Task.Delay(TimeSpan.FromSeconds(GuildLimits.Default.BurstSeconds));

        long start = Stopwatch.GetTimestamp();
        RawClient[] players = await Task.WhenAll(guilds.Select(async (guild, number) =>
        {
            RawClient player = await server.Join($"p{number}");
            await Task.WhenAll(new[] { ENode.Guild, ENode.GuildLog }.Select(node => player.Watch(node, guild, static _ => { }, after: 1))
                .Concat(new[] { ENode.Member, ENode.Loadout, ENode.GuildActivity }.Select(node => player.Watch(node, player.Id, static _ => { }))));
            await player.Do(new ReadMembers((await player.Read<Guild>(ENode.Guild, guild))!.GuildMembers));
            return player;
        }));
        report.AtMost($"{name}: {players.Length} players behind one router are back after", Stopwatch.GetElapsedTime(start).TotalSeconds, 1, "s");
        Array.ForEach(players, static player => player.Dispose());
    }

    /// <summary>A guild behind the players' router listens to its own record as often as the limits allow, while it changes without end.</summary>
    private static async Task ListenNextDoor(Report report, ServerProcess server, string name)
    {
        RawClient[] players = await GatherPlayers(server);
        double before = await Delay(players, Duration / 2);
        using Crowd crowd = await Crowd.Gather(Guild.MaxMembers, server);
        Crowd.Hall hall = crowd.Halls[0];
        await Task.WhenAll(hall.Members.SelectMany(member =>
            Enumerable.Range(1, GuildLimits.Default.ListenersPerConnection - 1).Select(_ => member.Watch(ENode.Guild, hall.Id, static _ => { }))));
        await Task.Delay(TimeSpan.FromSeconds(GuildLimits.Default.BurstSeconds));

        using CancellationTokenSource end = new();
        Task donating = Task.Run(async () =>
        {
            for (; !end.IsCancellationRequested; await Task.Delay(Pace / GuildLimits.Default.CommandsPerSecond))
                await hall.Members[0].Do(new Donate(1));
        });
        double during = await Delay(players, Duration);
        end.Cancel();
        await donating;
        report.AtMost(string.Create(CultureInfo.InvariantCulture, $"{name}, listening behind the same router: a command takes longer than {before:0.#} ms by"), during - before, 20, "ms");
        Array.ForEach(players, static player => player.Dispose());
    }

    private static async Task Measure(Report report, ServerProcess server, Func<DbConnection> connect, string name, string attack)
    {
        string guild = await GatherStrangers(server, connect);
        RawClient[] players = await GatherPlayers(server);
        double before = await Delay(players, Duration / 2);
        double quiet = server.Megabytes;
        using Process attacker = MoneyGame.StartChild(Mark, attack, $"{server.Address}", guild);

        // A real attacker is another computer, and takes no time from the server's processor.
        attacker.PriorityClass = ProcessPriorityClass.BelowNormal;
        double during = await Delay(players, Duration);
        await attacker.WaitForExitAsync();

        report.AtMost(string.Create(CultureInfo.InvariantCulture, $"{name}: a command takes longer than {before:0.#} ms by"), during - before, 20, "ms");
        report.AtMost(string.Create(CultureInfo.InvariantCulture, $"{name}: more memory than {quiet:0} MB by"), server.PeakMegabytes - quiet, 200, "MB");
        Array.ForEach(players, static player => player.Dispose());
    }

    private static async Task<RawClient[]> GatherPlayers(ServerProcess server)
    {
        RawClient[] players = await Task.WhenAll(Enumerable.Range(0, Players).Select(number => server.Join($"player{number}")));
        await Task.WhenAll(players.Select(static player => player.Found($"Guild of {player.Id}")));
        return players;
    }

    /// <summary>The attackers are members of a full guild whose chat is as long as an answer can be.</summary>
    private static async Task<string> GatherStrangers(ServerProcess server, Func<DbConnection> connect)
    {
        string guild = "";
        for (int lane = 0; lane < Guild.MaxMembers; lane++)
        {
            using RawClient stranger = await server.Join(StrangerOf(lane));
            if (lane == 0)
                guild = await stranger.Found("Strangers");
            else
                await stranger.Do(new AddMember(stranger.Id, guild));
        }

        Flood(connect, "chat", guild, new Message(StrangerOf(0), new string('"', GuildLimits.Default.ChatLength), DateTime.UtcNow, guild));
        return guild;
    }

    private static void Flood<T>(Func<DbConnection> connect, string table, string guild, T entry)
    {
        using DbConnection database = connect();
        string numbers = $"WITH RECURSIVE numbers (number) AS (SELECT {FirstEntry} UNION ALL SELECT number + 1 FROM numbers WHERE number < {FirstEntry + Entries})";
        database.Execute($"{numbers} INSERT INTO {table} (guild_id, number, json) SELECT @guild, number, @json FROM numbers", new { guild, json = GuildJson.Write(entry) });
    }

    /// <summary>The time, in milliseconds, within which 95 of 100 donations are answered, at a pace that the limits allow.</summary>
    private static async Task<double> Delay(RawClient[] players, TimeSpan duration)
    {
        double[][] delays = await Task.WhenAll(players.Select(async (player, number) =>
        {
            List<double> times = [];
            await Task.Delay(Pace * number / Players);
            for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < duration; await Task.Delay(Pace))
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

    private static string StrangerOf(int lane) => $"stranger{lane % Guild.MaxMembers}";

    private static Hello Greeting(int lane) => PlayerKey.Greet(StrangerOf(lane), RawClient.KeyOf(StrangerOf(lane)), GuildAddress.Local, isForeground: true);

    private static string ReadChat(string guild) => new ReadEntries(new RecordPath(ENode.Chat, guild), GuildLimits.EntriesPerRead).ToJson();
}
