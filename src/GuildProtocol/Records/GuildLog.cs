using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>An entry in a guild's history.</summary>
public sealed class GuildLog
{
    /// <summary>The names that the entry's text is formatted with.</summary>
    [AllowNull]
    [JsonPropertyName("context")]
    public List<string> Context { get; set => field = value ?? []; } = [];

    [JsonPropertyName("type")]
    public EGuildLog Type { get; set; }
}
