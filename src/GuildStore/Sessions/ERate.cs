namespace GuildStore;

/// <summary>What <see cref="Rates"/> counts, for each player or remote address.</summary>
internal enum ERate
{
    Commands,
    Chat,
    Reads,
    Presence,
    Greetings,
    NewPlayers,
}
