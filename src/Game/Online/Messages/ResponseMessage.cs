using GuildProtocol;

namespace Game.Online;

/// <summary>An answer that carries a player's messages.</summary>
public sealed record ResponseMessage(bool Success, string Message, IReadOnlyList<IMessage> Data) : BaseResponse(Success, Message);
