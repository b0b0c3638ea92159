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

    /// <summary>Notes which of the players are on this server. What dead servers have noted about them goes.</summary>
    public async Task SetPresences(string serverId, List<string> players, List<string> here)
    {
        (string isListed, DynamicParameters arguments) = Listed(players);
        arguments.Add("serverId", serverId);
        await connection.ExecuteAsync($"DELETE FROM presences WHERE player_id {isListed} AND (server_id = @serverId OR server_id NOT IN (SELECT id FROM servers))", arguments);
        if (here.Count == 0)
            return;

        (isListed, arguments) = Listed(here);
        arguments.Add("serverId", serverId);
        await connection.ExecuteAsync($"INSERT INTO presences (player_id, server_id) SELECT id, @serverId FROM players WHERE id {isListed}", arguments);
    }

    public Task<List<string>> PresentPlayers(List<string> players)
    {
        (string isListed, DynamicParameters arguments) = Listed(players);
        return List<string>($"SELECT DISTINCT player_id FROM presences WHERE player_id {isListed}", arguments);
    }
}
