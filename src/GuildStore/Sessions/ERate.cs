namespace GuildStore;

/// <summary>What <see cref="Rates"/> counts, for each player or remote address.</summary>
public enum ERate
{
    /// <summary>New connections of an address.</summary>
    Connections,

    /// <summary>Everything that an address sends, whether it is understood or not.</summary>
    Requests,

    Commands,
    Chat,
    Reads,

    /// <summary>Searches of an address: each reads all guilds.</summary>
    Searches,
    Presence,
    Greetings,
    NewPlayers,
}
