namespace GuildProtocol;

/// <summary>The result of a database operation. When a rule forbids it, <paramref name="Message"/> says which.</summary>
public record BaseResponse(bool Success = false, string Message = "");

/// <summary>A result that carries data.</summary>
public sealed record ResponseData<T>(bool Success = false, string Message = "", T? Data = default) : BaseResponse(Success, Message);
