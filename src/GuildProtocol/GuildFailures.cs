namespace GuildProtocol;

/// <summary>The messages of <see cref="BaseResponse"/>. Callers compare them, so their spelling is fixed.</summary>
public static class GuildFailures
{
    public const string NoGuild = "Not_Found_Guild";
    public const string NoChat = "Not Found Guild";
    public const string NoGuildToJoin = "Not Found Guild Id";
    public const string NoGuildToDelete = "Not found Guild";
    public const string NotMember = "You_Are_Not_Member";
    public const string AlreadyInThisGuild = "This user is already in this guild";
    public const string NotInAnyGuild = "You are not in any guild";
    public const string NotLeader = "You are not creator";
    public const string KickingOneself = "You cannot not kick yourself";
    public const string OtherIsNotInGuild = "Not In Guild";
    public const string LeaverIsNotInGuild = "User not in guild";
    public const string LeaderStays = "Leader cannot leave";
    public const string NoMember = "Not Found Member";
    public const string NoLoadout = "Not Found Equipment";
    public const string Full = "Guild is full";
    public const string LevelTooLow = "Level too low";
    public const string AlreadyInAGuild = "Already in a guild";
    public const string NoRequest = "No request";
    public const string AlreadyClaimed = "Already claimed";
    public const string NotEnough = "Not enough";

    /// <summary>Followed by both versions. Servers of all versions begin their answer like this.</summary>
    public const string OtherVersion = "The server speaks protocol";

    public const string ForeignKey = "The key is not this player's.";

    /// <summary>Followed by the name that the player has dialled.</summary>
    public const string OtherName = "The server does not go by the name";

    /// <summary>Followed by the fingerprint that was found.</summary>
    public const string WrongFingerprint = "The server's certificate has another fingerprint than the address";

    /// <summary>The address ends before the fingerprint or inside it.</summary>
    public const string IncompleteAddress = "The address lacks the server's fingerprint, or a part of it.";

    /// <summary>Not a failure: the message of a successful deletion.</summary>
    public const string Deleted = "Deleted";
}
