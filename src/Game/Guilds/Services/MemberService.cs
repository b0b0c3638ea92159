/*
 * Reads, writes and watches the member records in the store. Single reads go through Find, which
 * asks the store anew on each call and gives null when there is no member; each caller turns that
 * null into its own fallback, such as a failed response, 0 or false. Field changes go through
 * RequestChangeValue, where the player's own status takes a separate request.
 */
using GuildProtocol;

namespace Game.Guilds;

public sealed class MemberService(IGuildConnection connection) : CommonService(connection, ENode.Member), IMemberService
{
    private const float MembersTimeout = 2;

    public Task<ResponseData<Member>> CreateOrUpdateMember(Member member) => Ask<Member>(new PutMember(member.PlayerId, member.Name, member.Level));

    public async Task<ResponseData<Member>> GetMember(string userId) => await Find(userId) is { } member ? Found(member) : Failed<Member>();

    public async Task<ResponseData<List<Member>>> GetMembers(IEnumerable<string?> memberIds)
    {
        // Null and empty ids are dropped first; if none remain, the answer is an empty list
        // without a request. The result can be shorter than the input, so never pair the two by
        // index.
        List<string> ids = [.. memberIds.OfType<string>().Where(static id => id != "")];
        return Found(ids.Count == 0 ? [] : ReadEach<Member>((await Connection.Ask(new ReadMembers(ids), MembersTimeout)).ToResponse<List<string>>().Data!));
    }

    public async Task<ResponseData<DateTime>> GetUserLastOnlineTime(string userId) => await Find(userId) is { } member ? Found(member.LastOnlineTime) : Failed<DateTime>();

    public void SubscribeMemberChange(string memberId, Action<GuildSnapshot> memberChange) => SubscribeChange(memberId, memberChange);

    public void UnsubscribeMemberChange(string memberId, Action<GuildSnapshot> memberChange) => UnsubscribeChange(memberId, memberChange);

    public async Task<ResponseData<string>> GetNameMember(string memberId) => await Find(memberId) is { } member ? Found(member.Name) : Failed<string>(GuildFailures.NoMember);

    /// <summary>The player's own status is not written: the store derives it from the player's connections.</summary>
    public override Task<BaseResponse> RequestChangeValue<T>(string path, T value) =>
        RecordPath.Split(Node, path) is (var record, [nameof(Member.Status)]) && record.Id == Connection.PlayerId && value is bool isOnline
            ? Ask(new SetPresence(isOnline))
            : base.RequestChangeValue(path, value);

    /// <summary>
    /// The returned task carries no response, so a refusal reaches the caller only as a
    /// GuildRefusedException. The path "id/Status" for the connected player ends up as SetPresence.
    /// </summary>
    public async Task ChangeField<T>(string memberId, string fieldId, T value)
    {
        if (await RequestChangeValue($"{memberId}/{fieldId}", value) is { Success: false } failure)
            throw new GuildRefusedException(failure.Message);
    }

    public async Task<int> GetLevelUser(string member) => (await Find(member))?.Level ?? 0;

    public async Task<bool> IsUserOnline(string member) => (await Find(member))?.Status ?? false;

    /// <summary>
    /// An empty id gives null without a request, because Read skips the store for it.
    /// </summary>
    private async Task<Member?> Find(string id) => (await Read(id)).As<Member>();
}
