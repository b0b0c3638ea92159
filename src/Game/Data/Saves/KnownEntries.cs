using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>
/// Reads a list of enum members, or of records with a <see cref="SubjectAttribute"/>. Entries about a member that only a later
/// version has are hidden, as they would otherwise become the first member. They stay with the list and are written back behind
/// its other entries.
/// </summary>
internal sealed class KnownEntries<T> : JsonConverter<List<T>>
{
    private readonly ConditionalWeakTable<List<T>, List<JsonElement>> hidden = [];

    /// <summary>The stored name and the type of a record's subject.</summary>
    private (string Name, Type Type)? subject;

    public override List<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException("A list is an array.");

        List<T> known = [];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            JsonElement entry = JsonElement.ParseValue(ref reader);
            if (IsKnown(entry, options))
                known.Add(entry.Deserialize<T>(options) ?? throw new JsonException("An entry is null."));
            else
                hidden.GetOrCreateValue(known).Add(entry);
        }

        return known;
    }

    public override void Write(Utf8JsonWriter writer, List<T> entries, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        foreach (T entry in entries)
            JsonSerializer.Serialize(writer, entry, options);
        if (hidden.TryGetValue(entries, out List<JsonElement>? others))
            others.ForEach(other => other.WriteTo(writer));
        writer.WriteEndArray();
    }

    private bool IsKnown(JsonElement entry, JsonSerializerOptions options)
    {
        if (typeof(T).IsEnum)
            return EnumText.TryParse(typeof(T), entry.ToString(), out _);

        subject ??= options.GetTypeInfo(typeof(T)).Properties
            .Where(static property => property.AttributeProvider?.IsDefined(typeof(SubjectAttribute), inherit: true) == true)
            .Select(static property => (property.Name, property.PropertyType)).Single();
        return entry.ValueKind != JsonValueKind.Object || !entry.TryGetProperty(subject.Value.Name, out JsonElement member)
            || EnumText.TryParse(subject.Value.Type, member.ToString(), out _);
    }
}
