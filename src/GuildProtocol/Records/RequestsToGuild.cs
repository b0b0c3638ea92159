namespace GuildProtocol;

/// <summary>All requests to one guild, by player id.</summary>
public sealed record RequestsToGuild(Dictionary<string, GuildRequest> Requests);
