/*
 * Sends, deletes and lists requests to join guilds, and lets callers follow them. Requests to a
 * guild are read from that guild's record, while those from a user need a query of their own. The
 * Change subscriptions watch the whole guild record; the Add and Remove ones watch the list inside
 * it and report single entries.
 */
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildRequestService(IGuildConnection connection) : CommonService(connection, ENode.GuildRequest), IGuildRequestService
{
    public Task<BaseResponse> SendRequest(string userId, string guildId) => Ask(new SendRequest(userId, guildId));

    public Task<BaseResponse> DeleteRequest(string userId, string guildId) => Ask(new DeleteRequest(userId, guildId));

    public async Task<BaseResponse> DeleteAllRequests(string userId) => await AskAndLog(new DeleteAllRequests(userId), "Deleted Request: ");

    /// <summary>
    /// The requests are children of the record's list, so each child is read as a request of its
    /// own.
    /// </summary>
    public async Task<ResponseData<List<GuildRequest>>> GetAllRequestsToGuild(string guildId) =>
        Found<List<GuildRequest>>([.. (await Read(guildId)).Child(nameof(RequestsToGuild.Requests)).Children.Select(static request => request.As<GuildRequest>()!)]);

    public Task<ResponseData<List<GuildRequest>>> GetAllRequestFromUser(string userId) => AskAndLog(new ReadRequestsFrom(userId), "Request: ");

    public void SubscribeRequestChange(string guildId, Action<GuildSnapshot> onValueChanged) => SubscribeChange(guildId, onValueChanged);

    public void UnsubscribeRequestChange(string guildId, Action<GuildSnapshot> onValueChanged) => UnsubscribeChange(guildId, onValueChanged);

    public void SubscribeRequestAdd(string guildId, Action<GuildSnapshot> onValueChanged) => Subscribe(ListOf(guildId), ENodeEvent.ChildAdded, onValueChanged);

    public void UnsubscribeRequestAdd(string guildId, Action<GuildSnapshot> onValueChanged) => Unsubscribe(ListOf(guildId), ENodeEvent.ChildAdded, onValueChanged);

    public void SubscribeRequestRemove(string guildId, Action<GuildSnapshot> onValueChanged) => Subscribe(ListOf(guildId), ENodeEvent.ChildRemoved, onValueChanged);

    public void UnsubscribeRequestRemove(string guildId, Action<GuildSnapshot> onValueChanged) => Unsubscribe(ListOf(guildId), ENodeEvent.ChildRemoved, onValueChanged);

    /// <summary>
    /// Gives the path of the list inside a guild's record: "abc" becomes "abc/Requests".
    /// Subscribing and unsubscribing both build it here, so their paths match.
    /// </summary>
    private static string ListOf(string guildId) => $"{guildId}/{nameof(RequestsToGuild.Requests)}";

    private async Task<ResponseData<List<GuildRequest>>> AskAndLog(Request request, string prefix)
    {
        ResponseData<List<GuildRequest>> found = await Ask<List<GuildRequest>>(request);
        // Data is null when the answer has none, and then nothing is logged. The answer is
        // returned unchanged.
        found.Data?.ForEach(one => Logger.Log(prefix + GuildJson.Write(one)));
        return found;
    }
}
