using System.Text.Json;
using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>A record's JSON text. It travels as a string, which is written only once for all clients that get it.</summary>
[JsonConverter(typeof(Converter))]
public sealed class JsonText(string text)
{
    private byte[]? written;

    public string Text => text;

    public override string ToString() => text;

    private sealed class Converter : JsonConverter<JsonText>
    {
        public override JsonText? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString() is { } text ? new JsonText(text) : null;

        public override void Write(Utf8JsonWriter writer, JsonText json, JsonSerializerOptions options) =>
            writer.WriteRawValue(json.written ??= JsonSerializer.SerializeToUtf8Bytes(json.Text, options), skipInputValidation: true);
    }
}
