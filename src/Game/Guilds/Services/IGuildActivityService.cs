using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>
/// Points, honour and claims. Donating, claiming and buying go through the outbox: they are credited once, also after a timeout
/// or a crash. The loot that they return has been credited and is only to be shown.
/// </summary>
public interface IGuildActivityService : ICommonService
{
    /// <summary>Without a stored record, <c>Success</c> is false and the data is a new one.</summary>
    Task<ResponseData<GuildActivityPackage>> FetchGuildActivity(string userId);

    /// <summary>Only creates an empty record if there is none, because points and claims are changed by the store.</summary>
    Task<BaseResponse> PushGuildActivity(string userId, GuildActivityPackage package);

    /// <summary>The points of the player or of a member of the same guild.</summary>
    Task<ResponseData<int>> GetGuildPoint(string userId);

    /// <summary>Works only outside a guild.</summary>
    Task<BaseResponse> Delete(string memberId);

    /// <summary>Raises the member's points and milestone progress and the guild's total.</summary>
    Task<BaseResponse> Donate(int points);

    Task<ResponseData<List<LootParams>>> ClaimCrate(int crateId);

    Task<ResponseData<List<LootParams>>> ClaimMilestone(int milestoneId);

    Task<ResponseData<List<LootParams>>> BuyShopItem(int itemId);
}
