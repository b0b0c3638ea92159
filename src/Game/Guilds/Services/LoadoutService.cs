/*
 * Stores and reads one loadout per player id in the Loadout node.
 */
using GuildProtocol;

namespace Game.Guilds;

public sealed class LoadoutService(IGuildConnection connection) : NodeService(connection, ENode.Loadout), ILoadoutService
{
    public Task<BaseResponse> UpdateLoadout(string userId, LoadoutModel loadoutModel) => Ask(new PutLoadout(userId, loadoutModel));

    public async Task<ResponseData<LoadoutModel>> GetLoadout(string userId)
    {
        GuildSnapshot stored = await Read(userId);
        // A record that exists but yields no loadout fails with NoLoadout, a missing one with an
        // empty message.
        return stored.As<LoadoutModel>() is { } loadout ? Found(loadout) : Failed<LoadoutModel>(stored.Exists ? GuildFailures.NoLoadout : "");
    }
}
