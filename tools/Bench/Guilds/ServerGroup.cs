/*
 * Measures guild storage in three settings: embedded in a headless game, behind one server process
 * on SQLite, and behind two server processes that share a PostgreSQL cluster. Run first times a
 * flush of the disk, because the limits for opening a store depend on it. Both server settings
 * then gather a crowd of connected players, pass it to Load for throughput and latency, and end
 * with Browse, which fills the guild table and times queries of a single player. Limits for writes
 * scale with the speed of the disk measured in the same run, so a slow machine does not fail by
 * itself.
 */
using System.Data.Common;
using System.Diagnostics;
using Bench.Money;
using Dapper;
using Engine;
using Game.Guilds;
using GuildProtocol;
using GuildStore;
using GuildTools;
using Microsoft.Data.Sqlite;

namespace Bench.Guilds;

/// <summary>Real server processes with 1,000 connections, and the connection's cost to a frame of the game.</summary>
internal sealed class ServerGroup : BenchGroup
{
    private const int Players = 1000;
    private const int Senders = 200;
    private const int Rounds = 3;
    private const int Guilds = 10_000;

    /// <summary>How often SQLite flushes while a store creates its file.</summary>
    private const int FlushesOfNewFile = 13;

    /// <summary>
    /// For how many flushes a change may wait: the one under way, its own, those of a checkpoint, and the same for another change of
    /// its guild.
    /// </summary>
    private const int FlushesOfChange = 6;

    public override string Name => "server";

    public override void Run(Report report)
    {
        using ScratchFolder folder = new();
        // With a flush of 4 ms this allows 13 * 0.004 = 0.052 seconds on top of the fixed limits
        // for start-up.
        double creation = FlushesOfNewFile * SecondsOfFlush(folder["flushed"]);
        InTheGame(report, folder["game"], creation);
        OnSqlite(report, folder["sqlite"], creation).GetAwaiter().GetResult();
        OnPostgres(report, folder["postgres"]).GetAwaiter().GetResult();
    }

    /// <summary>
    /// Without pooling, disposing the connection closes the database file instead of keeping a
    /// handle open in this process.
    /// </summary>
    public static DbConnection ConnectToSqlite(string folder) => new SqliteConnection($"Data Source={SqliteDatabase.FileIn(folder, Database.DefaultRoot)};Pooling=False");

    private static double SecondsOfFlush(string file)
    {
        using FileStream disk = File.Create(file);
        // Each run writes a byte first, so that the flush has something to bring to the disk. The
        // division turns milliseconds into seconds.
        return Measure.Milliseconds(() =>
        {
            disk.WriteByte(0);
            disk.Flush(flushToDisk: true);
        }, runs: 20, warmUp: 5) / 1000;
    }

    /// <param name="creation">The seconds that the disk needs for a new database.</param>
    private static void InTheGame(Report report, string folder, double creation)
    {
        using HeadlessGames games = new();
        Host host = games.Start("ada", "key", folder: folder);
        // The clock starts after the host is up, so only the remaining time until the connection
        // reports Connected counts.
        long start = Stopwatch.GetTimestamp();
        GuildConnection connection = host.Get<GuildConnection>();
        games.RunUntil(() => connection.State == EGuildConnection.Connected, TimeSpan.FromSeconds(10));
        report.AtMost("the embedded store opens beside the frames", Stopwatch.GetElapsedTime(start).TotalSeconds, 0.3 + creation, "s");

        IMemberService members = host.Get<IMemberService>();
        games.Finish(host, () => members.CreateOrUpdateMember(new Member { PlayerId = "ada", Name = "Ada" }));
        // Of 300 calls the first 100 warm up. The other 200 are sorted, and index 100 gives the
        // median, which a few slow frames cannot move.
        double[] costs = [.. Enumerable.Range(0, 300).Select(_ => FrameCostOf(() => members.GetMember("ada"), host)).Skip(100).Order()];
        report.AtMost("a call, with the frame that takes its answer", costs[costs.Length / 2], 0.1, "ms");

        members.SubscribeMemberChange("ada", static _ => { });
        // The condition is never true, so frames run for the whole 0.2 seconds. The answer to the
        // subscription can arrive in that time and does not count as garbage of an idle frame.
        games.RunUntil(static () => false, TimeSpan.FromSeconds(0.2));
        report.AtMost("garbage of a frame with an idle connection", Measure.Garbage(() => host.Frame(0.001)), 0, "B");
    }

    /// <summary>Frames that pass while the answer is under way are not counted.</summary>
    private static double FrameCostOf(Func<Task> call, Host host)
    {
        // Adds the time to issue the call to the time of the one frame after which the answer is
        // complete. The start is taken anew before each frame, so neither the sleep nor earlier
        // frames enter the sum.
        long start = Stopwatch.GetTimestamp();
        Task answer = call();
        double calling = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        while (true)
        {
            Thread.Sleep(3);
            start = Stopwatch.GetTimestamp();
            host.Frame(0.003);
            if (answer.IsCompleted)
                return calling + Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    private static async Task OnSqlite(Report report, string folder, double creation)
    {
        using ServerProcess server = new(folder);
        report.AtMost("SQLite: the server is ready", server.StartSeconds, 1 + creation, "s");
        using Crowd crowd = await Crowd.Gather(Players, server);
        await Load(report, "SQLite", crowd, ConnectToSqlite(folder), reads: 20_000);
        // Read before Browse adds its thousands of guilds, so the peak covers the start, the crowd
        // and the load only.
        report.AtMost("SQLite: peak memory", server.PeakMegabytes, 300, "MB");
        await Browse(report, "SQLite", crowd.Halls[0].Members[0], ConnectToSqlite(folder));
    }

    private static async Task OnPostgres(Report report, string folder)
    {
        using PostgresCluster? postgres = PostgresCluster.TryCreate();
        // Without a cluster the report notes the omission and the group ends normally, so the
        // other results still stand.
        if (postgres == null)
        {
            Report.LeaveOut("PostgreSQL", "it did not start");
            return;
        }

        using ServerProcess first = new(folder, postgres), second = new(folder, postgres);
        using Crowd crowd = await Crowd.Gather(Players, first, second);
        await Load(report, "PostgreSQL, two servers", crowd, postgres.Connect(), reads: 8000);
        await Browse(report, "PostgreSQL", crowd.Halls[0].Members[0], postgres.Connect());
    }

    /// <summary>
    /// Takes ownership of the database connection and closes it before the reads and the delay are
    /// measured. The name only labels the lines of the report.
    /// </summary>
    private static async Task Load(Report report, string name, Crowd crowd, DbConnection database, double reads)
    {
        // In turns, because the machine may do other work.
        List<(double Bare, Crowd.Throughput Served)> rounds = [];
        using (database)
        {
            database.Open();
            while (rounds.Count < Rounds)
                rounds.Add((BareWrites.PerSecond(database), await crowd.Send(static _ => new Donate(1), Senders)));
        }

        (double bare, Crowd.Throughput served) = rounds.OrderBy(static round => round.Served.PerSecond / round.Bare).ElementAt(Rounds / 2);
        // Compares the server with the bare loop of the same round. The rounds are sorted by that
        // ratio and the middle one of three is used, so one disturbed round does not decide. A
        // ratio of 1 means that the server matches the loop.
        report.AtLeast($"{name}: donations, of {bare:0} flushed writes a second in a bare loop", served.PerSecond / bare, 1, "");

        // A slow disk decides how long a donation takes. Then all senders together may take as long as the bare loop.
        double write = 1000 / bare, queue = Math.Round(Senders * write);
        // At 1,000 bare writes a second a write takes 1 ms and 200 senders queue for 200 ms, which
        // becomes the limit. At 5,000 a second the queue is only 40 ms, so the floor of 80 ms
        // applies.
        report.AtMost($"{name}: half of the donations take", served.Median, Math.Max(80, queue), "ms");
        // The same 200 ms queue allows 600 ms here; a queue below 100 ms leaves the floor of 300
        // ms.
        report.AtMost($"{name}: 99 of 100 donations take", served.Slow, Math.Max(300, 3 * queue), "ms");
        report.AtLeast($"{name}: reads a second", (await crowd.Send(static hall => new ReadRecord(new RecordPath(ENode.Guild, hall.Id)))).PerSecond, reads, "");
        // With writes of 1 ms the limit is 20 + 6 * 1 = 26 ms.
        report.AtMost($"{name}: a change reaches 30 members (p99)", await crowd.Delay(commandsPerSecond: 200), 20 + FlushesOfChange * write, "ms");
    }

    /// <summary>The further guilds are copies of a full one.</summary>
    private static async Task Browse(Report report, string name, RawClient player, DbConnection database)
    {
        using (database)
        {
            // The recursive query counts from 1 to 10,000 and joins each number to the guild with
            // the lowest id, which gives the ids copy1 to copy10000. At least one guild must
            // exist, or nothing is inserted. ANALYZE then refreshes the planner's statistics,
            // which the bulk insert has made stale.
            database.Execute($"""
                WITH RECURSIVE copies(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM copies WHERE n < {Guilds})
                INSERT INTO guilds SELECT 'copy' || n, points, search_text, json FROM copies, (SELECT * FROM guilds ORDER BY id LIMIT 1) AS first;
                ANALYZE
                """);

            // PostgreSQL does this by itself within a minute or two.
            database.Execute("VACUUM");
        }

        report.AtMost($"{name}: the last page of 10,000 guilds", await MedianTime(player, new ReadGuildPage(Guilds - 10, 10)), 5, "ms");
        report.AtMost($"{name}: a search through all of them", await MedianTime(player, new SearchGuilds("nobody")), 50, "ms");
    }

    private static async Task<double> MedianTime(RawClient player, Query query)
    {
        // Queries run one after another, so none waits behind another of this player. Of 41 sorted
        // times, index 20 is the median.
        List<double> times = [];
        while (times.Count < 41)
        {
            long start = Stopwatch.GetTimestamp();
            await player.Do(query);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        return times.Order().ElementAt(times.Count / 2);
    }
}
