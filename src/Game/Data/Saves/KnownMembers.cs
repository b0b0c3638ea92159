using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>Reads a list of enum members and drops unknown names, which would otherwise become the first member.</summary>
internal sealed class KnownMembers<T> : JsonConverter<List<T>>
    where T : struct, Enum
{
    public override List<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        List<T> known = [];
        foreach (JsonElement name in JsonSerializer.Deserialize<JsonElement[]>(ref reader, options) ?? [])
        {
            if (EnumText.TryParse(name.ToString(), out T member))
                known.Add(member);
        }

        return known;
    }

    public override void Write(Utf8JsonWriter writer, List<T> members, JsonSerializerOptions options) => JsonSerializer.Serialize(writer, members.ToArray(), options);
}
