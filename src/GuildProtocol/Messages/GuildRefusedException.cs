namespace GuildProtocol;

/// <inheritdoc cref="EOutcome.Refused"/>
public sealed class GuildRefusedException(string message) : Exception(message);
