using GuildProtocol;

namespace Game.Guilds;

/// <summary>A guild's history, for its members. Only the store writes it.</summary>
public interface IGuildLogService
{
    /// <summary>The newest 200 entries, oldest first. One that cannot be read is left out.</summary>
    Task<ResponseData<List<GuildLog>>> GetLog(string guildId);

    /// <summary>Reports the existing entries first.</summary>
    void SubscribeUpdateLog(string guildId, Action<GuildSnapshot> childChange);

    void UnsubscribeUpdateLog(string guildId, Action<GuildSnapshot> childChange);
}
