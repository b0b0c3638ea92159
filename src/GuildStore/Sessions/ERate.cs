namespace GuildStore;

/// <summary>What <see cref="Rates"/> counts, for each player or remote address.</summary>
public enum ERate
{
    /// <summary>New connections of an address.</summary>
    Connections,

    /// <summary>Everything that an address sends, whether it is understood or not.</summary>
    Requests,

    /// <summary>Commands of an address in a day: most leave something in the database for good.</summary>
    DailyCommands,

    Commands,
    Chat,
    Reads,

    /// <summary>Searches of an address: each reads all guilds.</summary>
    Searches,
    Presence,
    Greetings,
    NewPlayers,
}
