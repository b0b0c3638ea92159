namespace Game.Online;

/// <summary>The answer of a database call.</summary>
public record BaseResponse(bool Success, string Message = "");
