using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Data;

/// <summary>The JSON format of sections: properties and enums by name, dates in ISO 8601.</summary>
internal static class SaveJson
{
    internal static JsonSerializerOptions Options { get; } = new()
    {
        Converters = { new SaveEnums() },
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepWhatCanBeSet, RefuseNullEntries } },
    };

    /// <summary>
    /// Options that can still change give new type information with each call. What a later version has stored in the section that
    /// is read first would then be kept with information that nobody uses again.
    /// </summary>
    static SaveJson() => Options.MakeReadOnly();

    public static byte[] Write(BaseDatasave section) => JsonSerializer.SerializeToUtf8Bytes(section, section.GetType(), Options);

    /// <summary>
    /// Reads all values without changing the section, so that a damaged file cannot leave it half filled. Unknown
    /// properties of later versions are kept.
    /// </summary>
    /// <exception cref="JsonException">The text is damaged, or belongs to another section.</exception>
    public static SectionValues Read(BaseDatasave section, ReadOnlyMemory<byte> json)
    {
        try
        {
            using JsonDocument document = JsonDocument.Parse(json);
            return Read(section, document.RootElement);
        }
        catch (InvalidOperationException error)
        {
            // The parser's exception for invalid characters in a name.
            throw new JsonException(error.Message, error);
        }
    }

    /// <summary>Whether the property with this stored name has the <see cref="SavedLaterAttribute"/>.</summary>
    public static bool IsSavedLater(BaseDatasave section, string name) => Options.GetTypeInfo(section.GetType()).Properties
        .Any(property => property.Name == name && property.AttributeProvider?.IsDefined(typeof(SavedLaterAttribute), inherit: true) == true);

    /// <summary>Copies all values of another section of the same class.</summary>
    public static SectionValues Copy(BaseDatasave section) =>
        [.. Options.GetTypeInfo(section.GetType()).Properties.Where(static property => property.Get != null).Select(property => (property, property.Get!(section)))];

    private static SectionValues Read(BaseDatasave section, JsonElement content)
    {
        if (content.ValueKind != JsonValueKind.Object)
            throw new JsonException("A section is an object.");
        if (content.TryGetProperty(nameof(BaseDatasave.Key), out JsonElement key) && key.ToString() != section.Key)
            throw new JsonException($"This is the file of {key}.");

        UnknownMembers.TakeMet();
        SectionValues values = [];
        IList<JsonPropertyInfo> properties = Options.GetTypeInfo(section.GetType()).Properties;
        foreach (JsonPropertyInfo property in properties)
            if (property.IsExtensionData)
                values.Add((property, OthersOf(content, properties)));
            else if (content.TryGetProperty(property.Name, out JsonElement value) && value.ValueKind != JsonValueKind.Null)
                values.Read(property, value, Options);
        values.Unknown = UnknownMembers.TakeMet();
        return values;
    }

    /// <summary>Plain loops, as JIT-compiling the LINQ equivalent would delay the start.</summary>
    private static Dictionary<string, JsonElement>? OthersOf(JsonElement section, IList<JsonPropertyInfo> known)
    {
        Dictionary<string, JsonElement>? others = null;
        foreach (JsonProperty member in section.EnumerateObject())
            if (!IsKnown(member, known))
                (others ??= [])[member.Name] = member.Value.Clone();
        return others;
    }

    private static bool IsKnown(JsonProperty member, IList<JsonPropertyInfo> known)
    {
        foreach (JsonPropertyInfo property in known)
            if (member.NameEquals(property.Name))
                return true;
        return false;
    }

    /// <summary>The key is written to identify the file, but never read back.</summary>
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

            if (!info.Type.IsAssignableTo(typeof(BaseDatasave)))
                KeepDefaultForNothing(property);
        }

        UnknownProperties.KeepIn(info);

        foreach (JsonPropertyInfo property in info.Properties)
            if (property.PropertyType.IsEnum)
                UnknownMembers.KeepIn(property);
    }

    /// <summary>The game never writes null into a list or map, and its code does not expect it.</summary>
    private static void RefuseNullEntries(JsonTypeInfo info)
    {
        if (info.Kind is not (JsonTypeInfoKind.Enumerable or JsonTypeInfoKind.Dictionary) || info.ElementType!.IsValueType || info.Type.IsArray)
            return;

        info.OnDeserialized = static collection =>
        {
            foreach (object? entry in collection is IDictionary map ? map.Values : (IEnumerable)collection)
                if (entry == null)
                    throw new JsonException("An entry is null.");
        };
    }

    /// <summary>A null section was cleared on purpose, but a null property is damage.</summary>
    private static void KeepDefaultForNothing(JsonPropertyInfo property)
    {
        if (property.Set is { } set)
            property.Set = (owner, value) =>
            {
                if (value != null)
                    set(owner, value);
            };
    }
}
