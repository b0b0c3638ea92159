namespace GuildProtocol;

/// <summary>A request that changes nothing.</summary>
public abstract record Query : Request;

/// <summary>Answers with the record, or without data if there is none.</summary>
public sealed record ReadRecord(RecordPath Path) : Query;

/// <summary>Answers with the newest <see cref="Entry"/> values of a chat or log, oldest first.</summary>
public sealed record ReadEntries(RecordPath Path, int Limit) : Query;

/// <summary>Answers with the members that exist, in the order of the ids.</summary>
public sealed record ReadMembers(List<string> PlayerIds) : Query;

public sealed record ReadGuildOf(string PlayerId) : Query;

public sealed record ReadGuildPage(int Start, int Limit) : Query;

public sealed record SearchGuilds(string Text) : Query;

public sealed record ReadRequestsFrom(string PlayerId) : Query;
