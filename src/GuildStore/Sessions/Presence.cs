namespace GuildStore;

/// <summary>
/// Keeps <see cref="Member.Status"/> true while a player has a connection in the foreground on any server. Each server notes
/// its own players and a heartbeat; the players of a server that falls silent go offline.
/// </summary>
internal sealed class Presence(Store store, bool isShared)
{
    private const int PlayersPerWrite = 200;

    private static readonly TimeSpan ServerTimeout = TimeSpan.FromSeconds(20);

    private readonly string server = Guid.NewGuid().ToString("N");
    private readonly Lock gate = new();
    private readonly Dictionary<string, int> foregroundConnections = [];
    private readonly SortedSet<string> unwritten = new(StringComparer.Ordinal);
    private readonly SemaphoreSlim writing = new(1);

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
                await Write(sender, () => unwritten.Contains(player));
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

        List<string> left = await store.Read(static records => records.PlayersOfDeadServers());
        lock (gate)
        {
            unwritten.UnionWith(left);
            if (!wasKnown)
                unwritten.UnionWith(foregroundConnections.Keys);
        }

        await Write(sender: null, () => unwritten.Count > 0);
    }

    /// <summary>Players who come or go while a write runs are written together by the next one.</summary>
    /// <param name="isNeeded">Asked before each write; another caller may have done the work.</param>
    private async Task Write(Session? sender, Func<bool> isNeeded)
    {
        await writing.WaitAsync();
        try
        {
            while (Take(isNeeded) is [_, ..] players)
                await Write(players, sender);
        }
        finally
        {
            writing.Release();
        }
    }

    private List<string> Take(Func<bool> isNeeded)
    {
        lock (gate)
        {
            List<string> players = isNeeded() ? [.. unwritten.Take(PlayersPerWrite)] : [];
            unwritten.ExceptWith(players);
            return players;
        }
    }

    private async Task Write(List<string> players, Session? sender)
    {
        try
        {
            await store.Write(records => Write(records, players), sender);
        }
        catch
        {
            lock (gate)
                unwritten.UnionWith(players);
            throw;
        }
    }

    private async Task Write(Records records, List<string> players)
    {
        await records.LockPlayers(players);
        List<string> here;
        lock (gate)
            here = players.FindAll(foregroundConnections.ContainsKey);

        await records.SetPresences(server, players, here);
        List<string> online = await records.PresentPlayers(players);
        foreach (string json in await records.MembersJson(players, locks: true))
        {
            Member member = GuildJson.Read<Member>(json)!;
            if (member.Status == online.Contains(member.PlayerId))
                continue;

            member.Status = !member.Status;
            if (!member.Status)
                member.LastOnlineTime = store.Now;
            await records.Put(member);
        }
    }
}
