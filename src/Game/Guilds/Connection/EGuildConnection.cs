namespace Game.Guilds;

public enum EGuildConnection
{
    /// <summary>No linked account is signed in.</summary>
    Closed,

    /// <summary>The store is not reached yet, or not any more. Calls wait for it until their timeout.</summary>
    Connecting,

    Connected,
}
