using System.Data.Common;
using Dapper;

namespace GuildStore;

/// <summary>
/// All SQL, for both engines. Each write notes what it changed. A transaction locks a guild first, then members in the order
/// of their ids. Statements name their columns, so that a migration can add one with a default.
/// </summary>
internal sealed partial class Records(DbConnection connection, Database database, Changes changes)
{
    public Task<long> Counter(string name, bool locks = false) =>
        connection.ExecuteScalarAsync<long>("SELECT value FROM counters WHERE name = @name" + Lock(locks), new { name });

    public Task SetCounter(string name, long value) => connection.ExecuteAsync("UPDATE counters SET value = @value WHERE name = @name", new { name, value });

    /// <summary>The public key, and the hash of the former key if there is no public one yet. Null for an unknown player.</summary>
    public async Task<(string PublicKey, string FormerHash)?> Keys(string id) =>
        await List<(string, string)>("SELECT public_key, key_hash FROM players WHERE id = @id", new { id }) is [var keys] ? keys : null;

    /// <summary>Keeps the first key if two connections register the same player at once.</summary>
    public Task Register(string id, string key) =>
        connection.ExecuteAsync("INSERT INTO players (id, key_hash, public_key) VALUES (@id, '', @key) ON CONFLICT DO NOTHING", new { id, key });

    public Task ReplaceFormerKey(string id, string key) =>
        connection.ExecuteAsync("UPDATE players SET public_key = @key, key_hash = '' WHERE id = @id AND public_key = ''", new { id, key });

    public async Task<Answer?> StoredAnswer(string playerId, string commandId) => GuildJson.Read<Answer>(
        await Text("SELECT json FROM answers WHERE player_id = @playerId AND command_id = @commandId", new { playerId, commandId }));

    public Task StoreAnswer(string playerId, string commandId, Answer answer, DateTime expires) => connection.ExecuteAsync(
        "INSERT INTO answers (player_id, command_id, expires, json) VALUES (@playerId, @commandId, @Ticks, @json)", new { playerId, commandId, expires.Ticks, json = GuildJson.Write(answer) });

    public Task DeleteExpiredAnswers(DateTime now) => connection.ExecuteAsync("DELETE FROM answers WHERE expires < @Ticks", new { now.Ticks });

    /// <summary>Sends an unchanged record to its watchers again, because their read permissions have changed.</summary>
    public void Touch(ENode node, string id) => changes.Add(node, id);

    /// <summary>A condition for one or more ids, in a form that both engines understand.</summary>
    private static (string IsListed, DynamicParameters Arguments) Listed(List<string> ids)
    {
        DynamicParameters arguments = new();
        foreach ((int index, string id) in ids.Index())
            arguments.Add($"id{index}", id);
        return ($"IN (@{string.Join(", @", arguments.ParameterNames)})", arguments);
    }

    private string Lock(bool locks) => locks ? database.ForUpdate : "";

    private Task<string?> Text(string sql, object arguments) => connection.ExecuteScalarAsync<string>(sql, arguments);

    private async Task<List<T>> List<T>(string sql, object arguments) => (await connection.QueryAsync<T>(sql, arguments)).AsList();

    private Task Change(ENode node, string id, string sql, object arguments)
    {
        changes.Add(node, id);
        return connection.ExecuteAsync(sql, arguments);
    }
}
