/*
 * Measures how many donation-like transactions a database commits per second, as a bound to
 * compare a server with. PerSecond needs an open connection and a database that already has a
 * guild and an activity with a week_json, whose content it reuses as a realistic row. What it
 * writes stays there afterwards.
 */
using System.Data.Common;
using System.Diagnostics;
using Dapper;

namespace Bench.Guilds;

/// <summary>What the database itself can do: the writes of a donation in a loop, each flushed, without a server, rules or reads.</summary>
internal static class BareWrites
{
    private static readonly TimeSpan Duration = TimeSpan.FromSeconds(3);

    public static double PerSecond(DbConnection connection)
    {
        string guild = connection.ExecuteScalar<string>("SELECT id FROM guilds ORDER BY id LIMIT 1")!;
        string json = connection.ExecuteScalar<string>("SELECT week_json FROM activities WHERE week_json IS NOT NULL ORDER BY id LIMIT 1")!;
        int count = 0;
        long start = Stopwatch.GetTimestamp();
        for (; Stopwatch.GetElapsedTime(start) < Duration; count++)
        {
            using DbTransaction transaction = connection.BeginTransaction();
            // The new Guid gives each answer its own key, so this table grows by a row per round,
            // while the activity below is inserted once and then overwritten.
            connection.Execute(
                "INSERT INTO answers (player_id, command_id, expires, json) VALUES ('bare', @id, NULL, @answer)",
                new { id = $"{Guid.NewGuid():N}", answer = """{"Outcome":"Success","Message":""}""" });
            connection.Execute(
                "INSERT INTO activities (id, honor, week_json) VALUES ('bare', 0, @json) ON CONFLICT (id) DO UPDATE SET honor = excluded.honor, week_json = excluded.week_json",
                new { json });
            connection.Execute("UPDATE guilds SET points = points + 1 WHERE id = @guild", new { guild });
            transaction.Commit();
        }

        // The time is read again here, so the last round, which may end after the three seconds,
        // counts with its full duration.
        return count / Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
