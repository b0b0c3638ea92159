namespace GuildProtocol;

/// <summary>One chat message or log entry. Numbers count up from 1 in each guild.</summary>
public sealed record Entry(long Number, string Json)
{
    /// <summary>The entry's key in the tree; keys sort like numbers.</summary>
    public static string KeyOf(long number) => $"{number:D10}";
}
