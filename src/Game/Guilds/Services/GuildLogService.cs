/*
 * Reads a guild's log, up to the fixed number of entries per read, and lets callers follow entries
 * as they are added; unsubscribing takes the same guild id and handler.
 */
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildLogService(IGuildConnection connection) : NodeService(connection, ENode.GuildLog), IGuildLogService
{
    public async Task<ResponseData<List<GuildLog>>> GetLog(string guildId) => Found(await ReadEntries<GuildLog>(guildId, GuildLimits.EntriesPerRead));

    public void SubscribeUpdateLog(string guildId, Action<GuildSnapshot> childChange) => Subscribe(guildId, ENodeEvent.ChildAdded, childChange);

    public void UnsubscribeUpdateLog(string guildId, Action<GuildSnapshot> childChange) => Unsubscribe(guildId, ENodeEvent.ChildAdded, childChange);
}
