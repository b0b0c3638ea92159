/*
 * Reads a player's guild activity and sends the commands that change it. Creating and deleting a
 * record are plain requests, while donations, claims and purchases go through the outbox as
 * durable commands. Claims and purchases share Collect, which turns the settlement into loot or a
 * failure message.
 */
using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

public sealed class GuildActivityService(IGuildConnection connection, GuildOutboxSender outbox, GuildActivityShopTable shop)
    : CommonService(connection, ENode.GuildActivity), IGuildActivityService
{
    public async Task<ResponseData<GuildActivityPackage>> FetchGuildActivity(string userId)
    {
        if ((await Read(userId)).As<GuildActivityPackage>() is { } stored)
            return Found(stored);

        // Without a stored record the caller still gets an empty package to work with, but Success
        // is false. Only the player's own record is also created on the server; for someone else
        // the package exists just locally.
        GuildActivityPackage fresh = new(userId);
        if (userId == Connection.PlayerId)
            await PushGuildActivity(userId, fresh);
        return new(Success: false, Data: fresh);
    }

    /// <summary>
    /// The request carries only the user id; the package's contents are not sent.
    /// </summary>
    public Task<BaseResponse> PushGuildActivity(string userId, GuildActivityPackage package) => Ask(new CreateActivity(userId));

    public async Task<ResponseData<int>> GetGuildPoint(string userId) => (await Read(userId)).As<GuildActivityPackage>() is { } stored ? Found(stored.GuildPoint) : Failed<int>();

    public Task<BaseResponse> Delete(string memberId) => Ask(new DeleteActivity(memberId));

    public async Task<BaseResponse> Donate(int points) => (await outbox.Send(new Donate(points))).Answer.ToResponse();

    public Task<ResponseData<List<LootParams>>> ClaimCrate(int crateId) => Collect(new ClaimCrate(crateId));

    public Task<ResponseData<List<LootParams>>> ClaimMilestone(int milestoneId) => Collect(new ClaimMilestone(milestoneId));

    public async Task<ResponseData<List<LootParams>>> BuyShopItem(int itemId)
    {
        ResourceData cost = shop.Get(itemId)?.Cost ?? throw new GuildRefusedException($"There is no shop item {itemId}.");
        // A cost in honor points is not given to the outbox as a price; a cost in another resource
        // is.
        return await Collect(new BuyShopItem(itemId), cost.Resource == EResource.HonorPoint ? null : cost);
    }

    private async Task<ResponseData<List<LootParams>>> Collect(DurableCommand command, ResourceData? price = null)
    {
        Settlement result = await outbox.Send(command, price);
        return result.Answer.Outcome == EOutcome.Success ? Found(result.Loot) : Failed<List<LootParams>>(result.Answer.Message);
    }
}
