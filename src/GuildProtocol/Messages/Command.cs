namespace GuildProtocol;

/// <summary>
/// A request that writes, in one transaction. Its answer is stored under its id, so sending it again changes nothing and
/// returns the same answer. An argument named Actor must be the player of the connection.
/// </summary>
public abstract record Command : Request
{
    public string CommandId { get; init; } = Guid.NewGuid().ToString("N");
}

/// <summary>A command that names the guild it changes. The others change at most the player's own.</summary>
public interface IGuildCommand
{
    string GuildId { get; }
}

/// <summary>A command that pays or rewards. It may wait in a save for long, so the answer to its success is kept for long.</summary>
public abstract record DurableCommand : Command
{
    public static readonly TimeSpan AnswerLifetime = TimeSpan.FromDays(180);
}

public sealed record PutMember(string Actor, string Name, int Level) : Command;

public sealed record PutLoadout(string Actor, LoadoutModel Loadout) : Command;

/// <summary>Changes one's own name or level. Any other field can only be set to the value that it has.</summary>
public sealed record ChangeValue(RecordPath Path, string[] Fields, string Json) : Command;

public sealed record CreateGuild(Guild Guild) : DurableCommand;

/// <summary>Sent by a player who joins a free guild, or by a leader who accepts a request.</summary>
public sealed record AddMember(string PlayerId, string GuildId) : Command, IGuildCommand;

public sealed record LeaveGuild(string Actor, string GuildId) : Command, IGuildCommand;

public sealed record KickMember(string Actor, string GuildId, string PlayerId) : Command, IGuildCommand;

public sealed record PromoteMember(string Actor, string GuildId, string PlayerId) : Command, IGuildCommand;

public sealed record DeleteGuild(string Actor, string GuildId) : Command, IGuildCommand;

public sealed record SendRequest(string Actor, string GuildId) : Command, IGuildCommand;

/// <summary>Sent by a player who withdraws a request, or by a leader who declines it.</summary>
public sealed record DeleteRequest(string PlayerId, string GuildId) : Command, IGuildCommand;

/// <summary>Answers with the requests that were deleted.</summary>
public sealed record DeleteAllRequests(string Actor) : Command;

public sealed record SendMessage(string Actor, string GuildId, string Content) : Command, IGuildCommand;

/// <summary>Creates an empty activity record unless there is one.</summary>
public sealed record CreateActivity(string Actor) : Command;

public sealed record DeleteActivity(string Actor) : Command;

public sealed record Donate(int Points) : DurableCommand;

/// <summary>Answers with the reward's loot text, as do <see cref="ClaimMilestone"/> and <see cref="BuyShopItem"/>.</summary>
public sealed record ClaimCrate(int CrateId) : DurableCommand;

public sealed record ClaimMilestone(int MilestoneId) : DurableCommand;

/// <summary>The store takes a price in honour; any other price is paid in the game beforehand.</summary>
public sealed record BuyShopItem(int ItemId) : DurableCommand;
