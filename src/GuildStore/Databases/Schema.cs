using System.Data.Common;
using Dapper;

namespace GuildStore;

/// <summary>The tables, as numbered migrations. Never edit one that has been released: add another.</summary>
internal static class Schema
{
    private static readonly Func<string, string>[] Migrations =
    [
        static key => $"""
            CREATE TABLE counters (name {key} PRIMARY KEY, value BIGINT NOT NULL);
            INSERT INTO counters VALUES ('week', 0), ('guild', 0), ('database', {Random.Shared.NextInt64()});
            CREATE TABLE players (id {key} PRIMARY KEY, key_hash TEXT NOT NULL);
            CREATE TABLE members (id {key} PRIMARY KEY, guild_id {key} NOT NULL, json TEXT NOT NULL);
            CREATE TABLE loadouts (id {key} PRIMARY KEY, json TEXT NOT NULL);
            CREATE TABLE guilds (id {key} PRIMARY KEY, points BIGINT NOT NULL, search_text TEXT NOT NULL, json TEXT NOT NULL);
            CREATE TABLE requests (guild_id {key}, player_id {key}, json TEXT NOT NULL, PRIMARY KEY (guild_id, player_id));
            CREATE INDEX requests_by_player ON requests (player_id);
            CREATE TABLE chat (guild_id {key}, number BIGINT, json TEXT NOT NULL, PRIMARY KEY (guild_id, number));
            CREATE TABLE guild_log (guild_id {key}, number BIGINT, json TEXT NOT NULL, PRIMARY KEY (guild_id, number));
            CREATE TABLE activities (id {key} PRIMARY KEY, honor BIGINT NOT NULL, week_json TEXT);
            CREATE TABLE answers (player_id {key}, command_id {key}, expires BIGINT, json TEXT NOT NULL, PRIMARY KEY (player_id, command_id));
            CREATE INDEX answers_by_expiry ON answers (expires) WHERE expires IS NOT NULL;
            CREATE TABLE servers (id {key} PRIMARY KEY, last_seen BIGINT NOT NULL);
            CREATE TABLE presences (player_id {key}, server_id {key}, PRIMARY KEY (player_id, server_id));
            CREATE INDEX presences_by_server ON presences (server_id);
            """,

        // Players used to send the account's key itself, of which the hash is kept until they return with a public key.
        static _ => "ALTER TABLE players ADD COLUMN public_key TEXT NOT NULL DEFAULT ''",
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
            await connection.ExecuteAsync(Migrations[number - 1](database.KeyType));
            await connection.ExecuteAsync("INSERT INTO migrations VALUES (@number)", new { number });
        }
    }
}
