using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Data;

/// <summary>
/// Keeps enum names that this version of the game does not know, such as a rarity of a later version. The property
/// reads as member 0, and the stored name is written back until the game changes the property.
/// </summary>
internal abstract class UnknownMembers
{
    /// <summary>
    /// The unknown names read on this thread since the last <see cref="TakeMet"/>. Files are parsed on background
    /// threads, where there is no log.
    /// </summary>
    [ThreadStatic]
    private static List<string>? met;

    public static string[] TakeMet()
    {
        string[] names = [.. met ?? []];
        met = null;
        return names;
    }

    /// <summary>Changes how an enum property is serialised.</summary>
    public static void KeepIn(JsonPropertyInfo property) =>
        ((UnknownMembers)Activator.CreateInstance(typeof(Of<>).MakeGenericType(property.PropertyType))!).Attach(property);

    /// <summary>Reads a value for a property changed by <see cref="KeepIn"/>. Returns null for other properties.</summary>
    public static object? Read(JsonPropertyInfo property, JsonElement value) =>
        (property.CustomConverter as IMemberReader)?.Read(value.ValueKind is JsonValueKind.String or JsonValueKind.Number
            ? value.ToString()
            : throw new JsonException("A member is a name or a number."));

    protected abstract void Attach(JsonPropertyInfo property);

    private interface IMemberReader
    {
        object Read(string name);
    }

    /// <summary>An unknown name is passed from the converter to the property as a number that no member has.</summary>
    private sealed class Of<T> : UnknownMembers
        where T : struct, Enum
    {
        private readonly ConditionalWeakTable<object, object> standIns = [];

        protected override void Attach(JsonPropertyInfo property)
        {
            Converter converter = new();
            (Func<object, object?> get, Action<object, object?> set) = (property.Get!, property.Set!);

            property.CustomConverter = converter;
            property.Get = owner => get(owner) is var value && default(T).Equals(value) && standIns.TryGetValue(owner, out object? standIn) ? standIn : value;
            property.Set = (owner, value) =>
            {
                bool isUnknown = converter.NameOf((T)value!) != null;
                if (isUnknown)
                    standIns.AddOrUpdate(owner, value);
                else
                    standIns.Remove(owner);
                set(owner, isUnknown ? default(T) : value);
            };
        }

        private sealed class Converter : JsonConverter<T>, IMemberReader
        {
            private readonly List<string> names = [];

            public string? NameOf(T value)
            {
                long index = (long)Unsafe.BitCast<T, int>(value) - int.MinValue;
                lock (names)
                    return index < names.Count ? names[(int)index] : null;
            }

            public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
                Parse(reader.TokenType == JsonTokenType.Number ? reader.GetInt32().ToString() : reader.GetString() ?? "");

            public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
                writer.WriteStringValue(NameOf(value) ?? value.ToString());

            object IMemberReader.Read(string name) => Parse(name);

            private T Parse(string name)
            {
                if (EnumText.TryParse(name, out T member))
                    return member;

                (met ??= []).Add($"\"{name}\" is no {typeof(T).Name}");
                lock (names)
                {
                    if (!names.Contains(name))
                        names.Add(name);
                    return Unsafe.BitCast<int, T>(int.MinValue + names.IndexOf(name));
                }
            }
        }
    }
}
