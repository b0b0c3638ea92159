using Dapper;

namespace GuildStore;

internal sealed partial class Records
{
    /// <summary>Writes a server's heartbeat. False if the server is not registered: it is new, or its heartbeat has expired.</summary>
    public async Task<bool> Heartbeat(string id, DateTime now)
    {
        if (await connection.ExecuteAsync("UPDATE servers SET last_seen = @Ticks WHERE id = @id", new { id, now.Ticks }) > 0)
            return true;

        await connection.ExecuteAsync("INSERT INTO servers (id, last_seen) VALUES (@id, @Ticks)", new { id, now.Ticks });
        return false;
    }

    /// <summary>A server that has died may not have announced its last changes, so the others read everything again.</summary>
    public async Task DeleteOtherServers(string id, DateTime silentSince) =>
        changes.IsEverything |= await connection.ExecuteAsync("DELETE FROM servers WHERE id <> @id AND last_seen < @Ticks", new { id, silentSince.Ticks }) > 0;

    public Task<List<string>> PlayersOfDeadServers() =>
        List<string>("SELECT DISTINCT player_id FROM presences WHERE server_id NOT IN (SELECT id FROM servers) ORDER BY player_id", new { });

    public Task DeletePresencesOnDeadServers(string playerId) =>
        connection.ExecuteAsync("DELETE FROM presences WHERE player_id = @playerId AND server_id NOT IN (SELECT id FROM servers)", new { playerId });

    public Task SetPresence(string playerId, string serverId, bool isPresent) => connection.ExecuteAsync(
        isPresent ? "INSERT INTO presences (player_id, server_id) VALUES (@playerId, @serverId) ON CONFLICT DO NOTHING" : "DELETE FROM presences WHERE player_id = @playerId AND server_id = @serverId",
        new { playerId, serverId });

    public async Task<bool> IsPresent(string playerId) => await Text("SELECT server_id FROM presences WHERE player_id = @playerId LIMIT 1", new { playerId }) != null;
}
