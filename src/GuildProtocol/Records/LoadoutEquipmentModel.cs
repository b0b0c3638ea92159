using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>One worn item of a <see cref="LoadoutModel"/>.</summary>
public sealed class LoadoutEquipmentModel
{
    [JsonPropertyName("equipmentId")]
    public string? EquipmentId { get; set; }

    [JsonPropertyName("rarity")]
    public int Rarity { get; set; }

    [JsonPropertyName("level")]
    public int Level { get; set; }
}
