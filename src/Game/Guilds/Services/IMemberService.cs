using GuildProtocol;

namespace Game.Guilds;

/// <summary>The public record of each player.</summary>
public interface IMemberService : ICommonService
{
    /// <summary>Writes one's own name and level, and returns the stored record. The other fields are the store's.</summary>
    Task<ResponseData<Member>> CreateOrUpdateMember(Member member);

    Task<ResponseData<Member>> GetMember(string userId);

    /// <summary>One request with a timeout of 2 s. Members that do not exist or cannot be read are left out.</summary>
    Task<ResponseData<List<Member>>> GetMembers(IEnumerable<string?> memberIds);

    Task<ResponseData<DateTime>> GetUserLastOnlineTime(string userId);

    void SubscribeMemberChange(string memberId, Action<GuildSnapshot> memberChange);

    void UnsubscribeMemberChange(string memberId, Action<GuildSnapshot> memberChange);

    Task<ResponseData<string>> GetNameMember(string memberId);

    /// <inheritdoc cref="ICommonService.RequestChangeValue"/>
    Task ChangeField<T>(string memberId, string fieldId, T value);

    /// <summary>0 for an unknown player.</summary>
    Task<int> GetLevelUser(string member);

    Task<bool> IsUserOnline(string member);
}
