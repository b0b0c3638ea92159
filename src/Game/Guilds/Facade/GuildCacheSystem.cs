using GuildProtocol;

namespace Game.Guilds;

/// <summary>Caches records that were read before, so that a screen can show them while it reads them again.</summary>
public sealed class GuildCacheSystem
{
    public Dictionary<string, Guild> GuildCache { get; } = [];

    public Dictionary<string, Member> MemberCache { get; } = [];

    /// <summary>The first record under an id stays until it is removed.</summary>
    public void AddGuildCache(Guild guild) => GuildCache.TryAdd(guild.GuildId!, guild);

    public void RemoveGuildCache(string guildId) => GuildCache.Remove(guildId);

    /// <inheritdoc cref="AddGuildCache"/>
    public void AddMemberCache(Member member) => MemberCache.TryAdd(member.PlayerId, member);

    public void RemoveMemberCache(string playerId) => MemberCache.Remove(playerId);
}
