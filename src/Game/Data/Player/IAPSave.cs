using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>A product that was bought, and when.</summary>
public sealed class IAPSave
{
    [JsonPropertyName("package")]
    public string Package { get; set; } = "";

    [JsonPropertyName("date")]
    public DateTime Date { get; set; }

    /// <summary>The store's id of the payment. It keeps a repeated delivery from being granted again.</summary>
    [JsonPropertyName("transaction")]
    public string Transaction { get; set; } = "";

    public static IAPSave Buy(string product, string transaction) => new() { Package = product, Date = UtcClock.Now, Transaction = transaction };
}
