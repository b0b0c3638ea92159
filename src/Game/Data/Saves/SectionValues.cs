/*
 * Property values of one section are parsed here first and assigned later, so parsing itself
 * leaves the section untouched. Read runs once for a property and adds a pair to the list, or
 * notes a problem and falls back to ReadGoodEntries. PutInto then assigns what was collected.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Game.Data;

/// <summary>The values of a section, ready to be assigned to it.</summary>
internal sealed class SectionValues : List<(JsonPropertyInfo Property, object? Value)>
{
    /// <summary>Why some values are missing.</summary>
    public string? Problem { get; private set; }

    /// <summary>Log messages about enum names that this version does not know.</summary>
    public string[] Unknown { get; set; } = [];

    /// <summary>Reads one property. Readable entries of a damaged list, map or object are kept.</summary>
    public void Read(JsonPropertyInfo property, JsonElement value, JsonSerializerOptions options)
    {
        try
        {
            Add((property, UnknownMembers.Read(property, value) ?? value.Deserialize(property.PropertyType, options)));
        }
        catch (JsonException error)
        {
            // A later failure replaces this text, so the last damaged property is the one named.
            Problem = $"{property.Name}: {error.Message}";
            // Without a rest no pair is added, and PutInto leaves the property at the value it
            // has.
            if (ReadGoodEntries(value, property.PropertyType, options) is { } rest)
                Add((property, rest));
        }
    }

    public void PutInto(BaseDatasave section)
    {
        foreach ((JsonPropertyInfo property, object? value) in this)
            property.Set!(section, value);
    }

    /// <summary>
    /// Tests each entry alone in a collection of one, then reads the survivors together: [1, "x",
    /// 3] for a list of int gives [1, 3]. A single value such as a number or text has no entries
    /// and gives null.
    /// </summary>
    private static object? ReadGoodEntries(JsonElement value, Type type, JsonSerializerOptions options)
    {
        return value.ValueKind switch
        {
            JsonValueKind.Array => TryRead(ListOf(value.EnumerateArray().Where(entry => TryRead(ListOf([entry])) != null))),
            JsonValueKind.Object => TryRead(MapOf(value.EnumerateObject().Where(entry => TryRead(MapOf([entry])) != null))),
            _ => null,
        };

        object? TryRead(JsonNode node)
        {
            try
            {
                return node.Deserialize(type, options);
            }
            catch (JsonException)
            {
                return null;
            }
        }
    }

    /// <summary>
    /// Builds new nodes on each call, because a node can have only one parent and an entry goes
    /// into both its test list and the final one.
    /// </summary>
    private static JsonArray ListOf(IEnumerable<JsonElement> entries) => [.. entries.Select(entry => JsonSerializer.SerializeToNode(entry))];

    /// <summary>
    /// A JsonObject throws on a repeated name, so the first entry wins: {"a":1,"a":2} becomes
    /// {"a":1}.
    /// </summary>
    private static JsonObject MapOf(IEnumerable<JsonProperty> entries) =>
        [.. entries.DistinctBy(entry => entry.Name).Select(entry => KeyValuePair.Create(entry.Name, JsonSerializer.SerializeToNode(entry.Value)))];
}
