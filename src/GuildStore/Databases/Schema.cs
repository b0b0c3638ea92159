using System.Data.Common;
using Dapper;

namespace GuildStore;

/// <summary>The tables, as numbered migrations. Never edit one that has been released: add another.</summary>
internal static class Schema
{
    /// <summary>The date ends the JSON text of a request, and dates are equally long.</summary>
    public const string RequestDate = "substr(json, length(json) - 29)";

    private static readonly Func<Database, string>[] Migrations =
    [
        static database => $"""
            CREATE TABLE counters (name {database.KeyType} PRIMARY KEY, value BIGINT NOT NULL);
            INSERT INTO counters VALUES ('week', 0), ('guild', 0), ('database', {Random.Shared.NextInt64()});
            CREATE TABLE players (id {database.KeyType} PRIMARY KEY, key_hash TEXT NOT NULL);
            CREATE TABLE members (id {database.KeyType} PRIMARY KEY, guild_id {database.KeyType} NOT NULL, json TEXT NOT NULL);
            CREATE TABLE loadouts (id {database.KeyType} PRIMARY KEY, json TEXT NOT NULL);
            CREATE TABLE guilds (id {database.KeyType} PRIMARY KEY, points BIGINT NOT NULL, search_text TEXT NOT NULL, json TEXT NOT NULL);
            CREATE TABLE requests (guild_id {database.KeyType}, player_id {database.KeyType}, json TEXT NOT NULL, PRIMARY KEY (guild_id, player_id));
            CREATE INDEX requests_by_player ON requests (player_id);
            CREATE TABLE chat (guild_id {database.KeyType}, number BIGINT, json TEXT NOT NULL, PRIMARY KEY (guild_id, number));
            CREATE TABLE guild_log (guild_id {database.KeyType}, number BIGINT, json TEXT NOT NULL, PRIMARY KEY (guild_id, number));
            CREATE TABLE activities (id {database.KeyType} PRIMARY KEY, honor BIGINT NOT NULL, week_json TEXT);
            CREATE TABLE answers (player_id {database.KeyType}, command_id {database.KeyType}, expires BIGINT, json TEXT NOT NULL, PRIMARY KEY (player_id, command_id));
            CREATE INDEX answers_by_expiry ON answers (expires) WHERE expires IS NOT NULL;
            CREATE TABLE servers (id {database.KeyType} PRIMARY KEY, last_seen BIGINT NOT NULL);
            CREATE TABLE presences (player_id {database.KeyType}, server_id {database.KeyType}, PRIMARY KEY (player_id, server_id));
            CREATE INDEX presences_by_server ON presences (server_id);
            """,

        // Players used to send the account's key itself, of which the hash is kept until they return with a public key.
        static _ => "ALTER TABLE players ADD COLUMN public_key TEXT NOT NULL DEFAULT ''",

        // The ids of the guild and its members used to follow, so that a search found them, too.
        static database => $"UPDATE guilds SET search_text = substr(search_text, 1, {database.Find}(search_text, '\n' || id || '\n') - 1)",

        // The answers to durable commands used to have no end.
        static _ => $"UPDATE answers SET expires = {(DateTime.UtcNow + DurableCommand.AnswerLifetime).Ticks} WHERE expires IS NULL",

        // Guilds and players used to have any number of requests. From some thousands on, a guild's leader could not stay connected.
        static _ => $"""
            DELETE FROM requests WHERE (guild_id, player_id) IN (SELECT guild_id, player_id FROM (
                SELECT guild_id, player_id, row_number() OVER (PARTITION BY guild_id ORDER BY {RequestDate} DESC) AS to_guild,
                    row_number() OVER (PARTITION BY player_id ORDER BY {RequestDate} DESC) AS from_player FROM requests) AS numbered
                WHERE to_guild > {GuildLimits.Default.OpenRequests} OR from_player > {GuildLimits.Default.OpenRequests})
            """,
    ];

    /// <summary>Call it inside a transaction that no other server can enter.</summary>
    public static async Task Migrate(DbConnection connection, Database database)
    {
        await connection.ExecuteAsync("CREATE TABLE IF NOT EXISTS migrations (number INTEGER PRIMARY KEY)");
        int applied = await connection.ExecuteScalarAsync<int>("SELECT COALESCE(MAX(number), 0) FROM migrations");
        if (applied > Migrations.Length)
            throw new InvalidDataException($"{database.Name} has schema {applied}, and this version knows only {Migrations.Length}. It was left untouched.");

        for (int number = applied + 1; number <= Migrations.Length; number++)
        {
            await connection.ExecuteAsync(Migrations[number - 1](database));
            await connection.ExecuteAsync("INSERT INTO migrations VALUES (@number)", new { number });
        }
    }
}
