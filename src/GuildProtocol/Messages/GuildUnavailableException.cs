namespace GuildProtocol;

/// <inheritdoc cref="EOutcome.Unavailable"/>
public sealed class GuildUnavailableException(string message) : Exception(message);
