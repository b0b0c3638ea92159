using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Data;

/// <summary>The form of sections in files and in the cloud: members under their names, dates in ISO 8601, enumerations by name.</summary>
internal static class SaveJson
{
    private static readonly JsonSerializerOptions options = new()
    {
        Converters = { new SaveEnums() },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepWhatCanBeSet } },
    };

    public static byte[] Write(BaseDatasave section) => JsonSerializer.SerializeToUtf8Bytes(section, section.GetType(), options);

    /// <summary>Reads all values without touching a section, so that a damaged file leaves none half filled.</summary>
    /// <exception cref="JsonException">The text is damaged.</exception>
    public static SectionValues Read(Type section, ReadOnlyMemory<byte> json)
    {
        using JsonDocument document = JsonDocument.Parse(json);
        if (document.RootElement.ValueKind != JsonValueKind.Object)
            throw new JsonException("A section is an object.");

        SectionValues values = [];
        foreach (JsonPropertyInfo property in options.GetTypeInfo(section).Properties)
            if (document.RootElement.TryGetProperty(property.Name, out JsonElement value) && value.ValueKind != JsonValueKind.Null)
                values.Add((property, value.Deserialize(property.PropertyType, options)));
        return values;
    }

    /// <summary>All values of another section of the same class.</summary>
    public static SectionValues Copy(BaseDatasave section) =>
        [.. options.GetTypeInfo(section.GetType()).Properties.Select(property => (property, property.Get!(section)))];

    /// <summary>The key is written for people who look into a file; what it says does not rename a section.</summary>
    private static void KeepWhatCanBeSet(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object)
            return;

        for (int i = info.Properties.Count - 1; i >= 0; i--)
        {
            JsonPropertyInfo property = info.Properties[i];
            if (property.AttributeProvider is PropertyInfo { Name: nameof(BaseDatasave.Key) } key && key.DeclaringType == typeof(BaseDatasave))
                property.Set = static (_, _) => { };
            else if (property.AttributeProvider is PropertyInfo { SetMethod: { } set })
                property.Set ??= (owner, value) => set.Invoke(owner, [value]);
            else
                info.Properties.RemoveAt(i);
        }
    }
}

/// <summary>The values of a section, ready to be put into it.</summary>
internal sealed class SectionValues : List<(JsonPropertyInfo Property, object? Value)>
{
    public void PutInto(BaseDatasave section)
    {
        foreach ((JsonPropertyInfo property, object? value) in this)
            property.Set!(section, value);
    }
}
