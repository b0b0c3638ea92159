namespace Game.Guilds;

public enum EGuildConnection
{
    /// <summary>No linked account is signed in.</summary>
    Closed,

    /// <summary>There is no connection yet, or it was lost. Calls wait for it until their timeout.</summary>
    Connecting,

    Connected,
}
