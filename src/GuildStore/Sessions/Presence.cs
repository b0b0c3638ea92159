namespace GuildStore;

/// <summary>
/// Keeps <see cref="Member.Status"/> true while a player has a connection in the foreground on any server. Each server notes
/// its own players and a heartbeat; the players of a server that falls silent go offline.
/// </summary>
internal sealed class Presence(Store store, bool isShared)
{
    private static readonly TimeSpan ServerTimeout = TimeSpan.FromSeconds(20);

    private readonly string server = Guid.NewGuid().ToString("N");
    private readonly Lock gate = new();
    private readonly Dictionary<string, int> foregroundConnections = [];
    private readonly HashSet<string> unwritten = [];

    /// <summary>It never throws: what cannot be written now is written by <see cref="Maintain"/>.</summary>
    public async Task Change(string player, int connections, Session sender)
    {
        lock (gate)
        {
            if ((foregroundConnections[player] = foregroundConnections.GetValueOrDefault(player) + connections) == 0)
                foregroundConnections.Remove(player);
            unwritten.Add(player);
        }

        try
        {
            if (store.Rates.TryTake(ERate.Presence, player))
                await Write(player, sender);
        }
        catch (Exception error)
        {
            store.Report(error);
        }
    }

    public async Task Maintain()
    {
        bool wasKnown = await store.Write(async records =>
        {
            // If the database is not shared, any other server in it is an earlier run of this one.
            await records.DeleteOtherServers(server, isShared ? store.Now - ServerTimeout : DateTime.MaxValue);
            return await records.Heartbeat(server, store.Now);
        });

        List<string> players = await store.Read(static records => records.PlayersOfDeadServers());
        lock (gate)
        {
            if (!wasKnown)
                unwritten.UnionWith(foregroundConnections.Keys);
            players.AddRange(unwritten);
        }

        foreach (string player in players)
            await Write(player, sender: null);
    }

    private async Task Write(string player, Session? sender)
    {
        try
        {
            await store.Write(records => Write(records, player), sender);
        }
        catch
        {
            lock (gate)
                unwritten.Add(player);
            throw;
        }
    }

    private async Task Write(Records records, string player)
    {
        await records.LockPlayer(player);
        bool isHere;
        lock (gate)
        {
            isHere = foregroundConnections.ContainsKey(player);
            unwritten.Remove(player);
        }

        await records.DeletePresencesOnDeadServers(player);
        await records.SetPresence(player, server, isHere);
        bool isOnline = isHere || await records.IsPresent(player);
        if (await records.Member(player, locks: true) is not { } member || member.Status == isOnline)
            return;

        member.Status = isOnline;
        if (!isOnline)
            member.LastOnlineTime = store.Now;
        await records.Put(member);
    }
}
