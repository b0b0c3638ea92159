using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>A product that was bought, and when.</summary>
public sealed class IAPSave
{
    [JsonPropertyName("package")]
    public string Package { get; set; } = "";

    [JsonPropertyName("date")]
    public DateTime Date { get; set; }

    public static IAPSave Buy(string product) => new() { Package = product, Date = UtcClock.Now };
}
