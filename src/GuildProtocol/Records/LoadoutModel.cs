using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>The hero and equipment that a player shows to others.</summary>
public sealed class LoadoutModel
{
    [JsonPropertyName("level")]
    public int Level { get; set; }

    [JsonPropertyName("dmg")]
    public int Dmg { get; set; }

    [JsonPropertyName("hp")]
    public int Hp { get; set; }

    [JsonPropertyName("heroId")]
    public int HeroId { get; set; }

    [JsonPropertyName("star")]
    public int Star { get; set; }

    [AllowNull]
    [JsonPropertyName("m_LoadoutEquipmentModels")]
    public List<LoadoutEquipmentModel> Equipment { get; set => field = value ?? []; } = [];

    public void AddEquipment(LoadoutEquipmentModel item) => Equipment.Add(item);
}
