using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>Anything that a client can send. Each request gets one <see cref="Answer"/>, in the order of sending.</summary>
[JsonDerivedType(typeof(Hello), nameof(Hello))]
[JsonDerivedType(typeof(SetPresence), nameof(SetPresence))]
[JsonDerivedType(typeof(Watch), nameof(Watch))]
[JsonDerivedType(typeof(Unwatch), nameof(Unwatch))]
[JsonDerivedType(typeof(ReadRecord), nameof(ReadRecord))]
[JsonDerivedType(typeof(ReadEntries), nameof(ReadEntries))]
[JsonDerivedType(typeof(ReadMembers), nameof(ReadMembers))]
[JsonDerivedType(typeof(ReadGuildOf), nameof(ReadGuildOf))]
[JsonDerivedType(typeof(ReadGuildPage), nameof(ReadGuildPage))]
[JsonDerivedType(typeof(SearchGuilds), nameof(SearchGuilds))]
[JsonDerivedType(typeof(ReadRequestsFrom), nameof(ReadRequestsFrom))]
[JsonDerivedType(typeof(PutMember), nameof(PutMember))]
[JsonDerivedType(typeof(PutLoadout), nameof(PutLoadout))]
[JsonDerivedType(typeof(ChangeValue), nameof(ChangeValue))]
[JsonDerivedType(typeof(CreateGuild), nameof(CreateGuild))]
[JsonDerivedType(typeof(AddMember), nameof(AddMember))]
[JsonDerivedType(typeof(LeaveGuild), nameof(LeaveGuild))]
[JsonDerivedType(typeof(KickMember), nameof(KickMember))]
[JsonDerivedType(typeof(PromoteMember), nameof(PromoteMember))]
[JsonDerivedType(typeof(DeleteGuild), nameof(DeleteGuild))]
[JsonDerivedType(typeof(SendRequest), nameof(SendRequest))]
[JsonDerivedType(typeof(DeleteRequest), nameof(DeleteRequest))]
[JsonDerivedType(typeof(DeleteAllRequests), nameof(DeleteAllRequests))]
[JsonDerivedType(typeof(SendMessage), nameof(SendMessage))]
[JsonDerivedType(typeof(CreateActivity), nameof(CreateActivity))]
[JsonDerivedType(typeof(DeleteActivity), nameof(DeleteActivity))]
[JsonDerivedType(typeof(Donate), nameof(Donate))]
[JsonDerivedType(typeof(ClaimCrate), nameof(ClaimCrate))]
[JsonDerivedType(typeof(ClaimMilestone), nameof(ClaimMilestone))]
[JsonDerivedType(typeof(BuyShopItem), nameof(BuyShopItem))]
public abstract record Request
{
    public string ToJson() => GuildJson.Write(this);
}

/// <summary>
/// The first request of a connection, made by <see cref="PlayerKey"/>. A new player's key is registered; the answer is the id of
/// the database.
/// </summary>
/// <param name="Key">The player's public key.</param>
public sealed record Hello(int Version, string PlayerId, string Key, bool IsForeground) : Request
{
    /// <summary>Raise it whenever an older client or server would misunderstand a message.</summary>
    public const int CurrentVersion = 2;

    /// <summary>The name under which the player has reached the server.</summary>
    public string Server { get; init; } = "";

    /// <summary>Server and player, signed with the key.</summary>
    public string Signature { get; init; } = "";

    /// <summary>Proves the player to a database that still has the hash of the account's key, and binds the new key to it.</summary>
    public string FormerKey { get; init; } = "";

    /// <summary>Without the proofs.</summary>
    public override string ToString() => $"Hello {PlayerId}";
}

public sealed record SetPresence(bool IsForeground) : Request;

/// <summary>Asks for a record now and after each change. It replaces an earlier watch with the same id.</summary>
/// <param name="After">For a list: the last entry that the client has. Without it, the newest entries come first.</param>
public sealed record Watch(long Id, RecordPath Path, long? After = null) : Request;

public sealed record Unwatch(long Id) : Request;
