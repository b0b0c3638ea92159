using GuildProtocol;

namespace Game.Online;

/// <summary>The store of each player's messages. A failure is the exception of the returned task.</summary>
public interface ICloudMessage
{
    /// <summary>Without messages the answer is no success and says "Not Exist".</summary>
    Task<ResponseMessage> FetchMessages(string userId);

    Task<BaseResponse> DeleteMessages(string userId);

    /// <summary>Replaces the player's messages; the answer holds their JSON.</summary>
    Task<BaseResponse> SendMessages(string userId, IReadOnlyList<CloudMessage> messages);
}
