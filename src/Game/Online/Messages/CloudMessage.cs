using System.Text.Json.Serialization;

namespace Game.Online;

/// <summary>A message in its stored form.</summary>
public sealed class CloudMessage : IMessage
{
    [JsonPropertyName("secretkey")]
    public string SecretKey { get; init; } = "";

    [JsonPropertyName("message")]
    public string Message { get; init; } = "";

    [JsonPropertyName("type")]
    public string Type { get; init; } = "";

    [JsonPropertyName("priority")]
    public int Priority { get; init; }

    [JsonPropertyName("title")]
    public string Title { get; init; } = "";

    public override string ToString() => $"{SecretKey} - {Message} - {Title} - {Type}";
}
