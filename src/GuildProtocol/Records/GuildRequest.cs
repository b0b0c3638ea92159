namespace GuildProtocol;

/// <summary>A player's request to join a guild.</summary>
public sealed record GuildRequest(string MemberId, string GuildId, DateTime RequestDate);
