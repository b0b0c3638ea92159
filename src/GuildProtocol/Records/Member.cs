using System.Diagnostics.CodeAnalysis;

namespace GuildProtocol;

/// <summary>A player as other players see them, with or without a guild.</summary>
public sealed class Member
{
    public Member()
    {
    }

    public Member(string playerId, string name, int level, string guildId, DateTime lastOnlineTime, List<string> messageCloud, bool status) =>
        (PlayerId, Name, Level, GuildId, LastOnlineTime, MessageCloud, Status) = (playerId, name, level, guildId, lastOnlineTime, messageCloud, status);

    [AllowNull]
    public string PlayerId { get; set => field = value ?? ""; } = "";

    [AllowNull]
    public string Name { get; set => field = value ?? ""; } = "";

    public int Level { get; set; }

    /// <summary>Empty for a player without a guild.</summary>
    [AllowNull]
    public string GuildId { get; set => field = value ?? ""; } = "";

    /// <summary>When the player last went offline.</summary>
    public DateTime LastOnlineTime { get; set; } = DateTime.UtcNow;

    [AllowNull]
    public List<string> MessageCloud { get; set => field = value ?? []; } = [];

    /// <summary>True while one of the player's games runs in the foreground.</summary>
    public bool Status { get; set; } = true;

    public void AddMessage(string text)
    {
        if (!MessageCloud.Contains(text))
            MessageCloud.Add(text);
    }

    public void RemoveMessage(string text) => MessageCloud.Remove(text);

    /// <summary>The copy shares the list <see cref="MessageCloud"/>.</summary>
    public Member Clone() => (Member)MemberwiseClone();

    public override string ToString() => $"{PlayerId} - {Name}";
}
