using GuildProtocol;

namespace Game.Guilds;

/// <summary>Requests to join. A player sees the own requests, and a leader those to the guild; <see cref="IGuildService.AddMemberGuild"/> accepts one.</summary>
public interface IGuildRequestService : ICommonService
{
    /// <summary>Replaces the player's earlier request to that guild.</summary>
    Task<BaseResponse> SendRequest(string userId, string guildId);

    /// <summary>Withdraws or declines a request. It also succeeds if there is none.</summary>
    Task<BaseResponse> DeleteRequest(string userId, string guildId);

    Task<BaseResponse> DeleteAllRequests(string userId);

    Task<ResponseData<List<GuildRequest>>> GetAllRequestsToGuild(string guildId);

    Task<ResponseData<List<GuildRequest>>> GetAllRequestFromUser(string userId);

    void SubscribeRequestChange(string guildId, Action<GuildSnapshot> onValueChanged);

    void UnsubscribeRequestChange(string guildId, Action<GuildSnapshot> onValueChanged);

    void SubscribeRequestAdd(string guildId, Action<GuildSnapshot> onValueChanged);

    void UnsubscribeRequestAdd(string guildId, Action<GuildSnapshot> onValueChanged);

    void SubscribeRequestRemove(string guildId, Action<GuildSnapshot> onValueChanged);

    void UnsubscribeRequestRemove(string guildId, Action<GuildSnapshot> onValueChanged);
}
