using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace GuildProtocol;

public sealed class Guild
{
    public const int MaxMembers = 30;

    /// <summary>Set by the store. Ids sort in the order of founding.</summary>
    public string? GuildId { get; set; }

    public string? GuildName { get; set; }

    public string? GuildDescription { get; set; }

    /// <summary>The present leader, who need not be the founder.</summary>
    public string? GuildCreatorUID { get; set; }

    public EGuildJoin GuildJoinType { get; set; }

    /// <summary>Part of the stored format, but never set.</summary>
    public DateTime GuildCreateTime { get; set; }

    public int GuildRegion { get; set; }

    public int GuildMinLevel { get; set; }

    /// <summary>Player ids in the order of joining, the leader included.</summary>
    [AllowNull]
    public List<string> GuildMembers { get; set => field = value ?? []; } = [];

    [AllowNull]
    public GuildFlagModel GuildFlag { get; set => field = value ?? new(); } = new();

    /// <summary>Part of the stored format, but never set.</summary>
    public int GuildCrate { get; set; }

    /// <summary>What all members have donated this week.</summary>
    public int GuildPoint { get; set; }

    [JsonIgnore]
    public string CurrentMemberStatus => $"{GuildMembers.Count}/{MaxMembers}";

    [JsonIgnore]
    public bool IsMaxMember => GuildMembers.Count >= MaxMembers;

    /// <summary>Checks neither for duplicates nor for the member limit.</summary>
    public void AddMember(string playerId) => GuildMembers.Add(playerId);

    public override string ToString() => $"{GuildId}-{GuildName}";
}
