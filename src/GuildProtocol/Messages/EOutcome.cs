namespace GuildProtocol;

public enum EOutcome
{
    Success,

    /// <summary>A rule of the game forbids it; the message is one of <see cref="GuildFailures"/>.</summary>
    Failure,

    /// <summary>The sender lacks the right, or the request breaks a limit. Sending it again will not help.</summary>
    Refused,

    /// <summary>The database is away or the sender is too fast. A command may or may not have happened; it can be sent again.</summary>
    Unavailable,
}
