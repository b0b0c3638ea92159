using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>
/// Writes enums by name. Names that this version of the game does not know do no harm: maps and lists hide such an entry and
/// write it back. For properties, see <see cref="UnknownMembers"/>.
/// </summary>
internal sealed class SaveEnums : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsEnum || IsMap(type) || IsList(type);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) => (JsonConverter)Activator.CreateInstance(
        type.IsEnum ? typeof(Member<>).MakeGenericType(type) : (IsMap(type) ? typeof(Map<,>) : typeof(KnownEntries<>)).MakeGenericType(type.GetGenericArguments()))!;

    private static bool IsMap(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && type.GetGenericArguments()[0].IsEnum;

    private static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)
        && (type.GetGenericArguments()[0].IsEnum || Array.Exists(type.GetGenericArguments()[0].GetProperties(), static property => property.IsDefined(typeof(SubjectAttribute), inherit: true)));

    private sealed class Member<T> : JsonConverter<T>
        where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            EnumText.Parse<T>(reader.TokenType == JsonTokenType.Number ? reader.GetInt32().ToString() : reader.GetString());

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString());
    }

    private sealed class Map<TKey, TValue> : JsonConverter<Dictionary<TKey, TValue>>
        where TKey : struct, Enum
    {
        private readonly ConditionalWeakTable<Dictionary<TKey, TValue>, List<(string Key, JsonElement Value)>> unknown = [];

        public override Dictionary<TKey, TValue> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("A map is an object.");

            Dictionary<TKey, TValue> map = [];
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                string name = reader.GetString()!;
                reader.Read();
                if (EnumText.TryParse(name, out TKey key))
                    map[key] = JsonSerializer.Deserialize<TValue>(ref reader, options) ?? throw new JsonException($"{name} is null.");
                else
                    unknown.GetOrCreateValue(map).Add((name, JsonElement.ParseValue(ref reader)));
            }

            return map;
        }

        public override void Write(Utf8JsonWriter writer, Dictionary<TKey, TValue> map, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach ((TKey key, TValue value) in map)
            {
                writer.WritePropertyName(key.ToString());
                JsonSerializer.Serialize(writer, value, options);
            }

            if (unknown.TryGetValue(map, out List<(string Key, JsonElement Value)>? others))
                foreach ((string key, JsonElement value) in others)
                {
                    writer.WritePropertyName(key);
                    value.WriteTo(writer);
                }

            writer.WriteEndObject();
        }
    }
}
