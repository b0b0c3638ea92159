using System.Text.Json;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The state of one node of the guild database.</summary>
/// <param name="Json">Null if the node does not exist.</param>
public sealed record GuildSnapshot(string Key, string? Json)
{
    public bool Exists => Json != null;

    /// <summary>In the order of their keys.</summary>
    public IEnumerable<GuildSnapshot> Children => GuildJson.Read<JsonElement>(Json) is { ValueKind: JsonValueKind.Object } node
        ? node.EnumerateObject().Select(static child => new GuildSnapshot(child.Name, child.Value.GetRawText())).OrderBy(static child => child.Key, StringComparer.Ordinal)
        : [];

    /// <summary>The default of the type if the node does not exist.</summary>
    public T? As<T>() => GuildRecords.Read<T>(Json);

    public GuildSnapshot Child(string key) =>
        new(key, GuildJson.Read<JsonElement>(Json) is { ValueKind: JsonValueKind.Object } node && node.TryGetProperty(key, out JsonElement child) ? child.GetRawText() : null);
}
