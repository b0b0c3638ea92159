using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>A guild's flag: the id of a picture or colour set for each part.</summary>
public sealed class GuildFlagModel
{
    [AllowNull]
    [JsonPropertyName("m_Ids")]
    public Dictionary<EGuildEditFlag, int> Ids { get; set => field = value ?? []; } =
        Enum.GetValues<EGuildEditFlag>().ToDictionary(static part => part, static _ => 0);

    /// <summary>A part that was not stored reads as 0.</summary>
    public int this[EGuildEditFlag part]
    {
        get => Ids.GetValueOrDefault(part);
        set => Ids[part] = value;
    }
}
