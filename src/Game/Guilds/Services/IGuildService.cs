using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Guilds and who is in them. An argument that names who acts must be the connected player.</summary>
public interface IGuildService : ICommonService
{
    Task<ResponseData<Guild>> CreateGuild(string userId, string guildName);

    /// <summary>Founds a guild through the outbox. The price is paid first and refunded if the founding fails.</summary>
    Task<ResponseData<Guild>> CreateGuild(Guild guild, ResourceData? price = null);

    /// <summary>Joins a free guild, or, for its leader, accepts a request.</summary>
    Task<ResponseData<Guild>> AddMemberGuild(string userId, string guildId);

    /// <summary>The guild that the player is in.</summary>
    Task<ResponseData<Guild>> GetGuilds(string userId);

    /// <summary>Fails if the player is not a member.</summary>
    Task<ResponseData<Guild>> GetGuild(string userId, string guildId);

    Task<ResponseData<Guild>> GetGuild(string guildId);

    Task<ResponseData<List<Member>>> GetGuildMembers(string userId, string guildId);

    /// <summary>Not implemented; use <see cref="IChatService.GetAllMessages"/>.</summary>
    Task<ResponseData<List<Message>>> GetGuildMessages(string userId, string guildId);

    /// <summary>For the guild that the player is in, by player id.</summary>
    Task<ResponseData<Dictionary<string, DateTime>>> GetGuildMembersLastOnlineTime(string userId, string guildId);

    /// <summary>A leader cannot leave, only delete the guild or hand it over first.</summary>
    Task<BaseResponse> LeaveGuild(string userId, string guildId);

    Task<ResponseData<Member>> KickMember(string creatorId, string guildId, string memberId);

    /// <summary>Not implemented; use <see cref="GetAllGuildsPage"/>.</summary>
    Task<ResponseData<List<Guild>>> GetRandomGuilds(int guildCount);

    Task<ResponseData<List<Guild>>> GetAllGuilds();

    /// <summary>In the order of founding.</summary>
    Task<ResponseData<List<Guild>>> GetAllGuildsPage(int startIndex, int limit);

    Task<BaseResponse> DeleteGuild(string creatorId, string guildId);

    /// <summary>At most 50 guilds whose name or description contains the text. Case matters.</summary>
    Task<ResponseData<List<Guild>>> SearchGuild(string guildName);

    void SubscribeGuildChange(string guildId, Action<GuildSnapshot> onChange);

    void UnsubscribeGuildChange(string guildId, Action<GuildSnapshot> onChange);

    /// <summary>Hands the lead to another member.</summary>
    Task<BaseResponse> PromoteLeaderToMember(string authorId, string memberId, string guildId);
}
