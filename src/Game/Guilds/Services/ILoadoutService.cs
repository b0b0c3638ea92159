using GuildProtocol;

namespace Game.Guilds;

/// <summary>The hero and equipment that each player shows to others.</summary>
public interface ILoadoutService
{
    Task<BaseResponse> UpdateLoadout(string userId, LoadoutModel loadoutModel);

    Task<ResponseData<LoadoutModel>> GetLoadout(string userId);
}
