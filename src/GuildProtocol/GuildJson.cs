using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace GuildProtocol;

/// <summary>The JSON form of records and messages: no null members, enumerations by name, dates with seven fractional digits.</summary>
public static class GuildJson
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        MaxDepth = 16,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false), new RoundTripDates(), new TextInPieces() },
    };

    private static readonly JsonSerializerOptions Strict = new(Options)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>A text that is null, empty or "null" gives the default.</summary>
    /// <exception cref="JsonException">The text is no <typeparamref name="T"/>.</exception>
    public static T? Read<T>(string? json) => string.IsNullOrWhiteSpace(json) ? default : JsonSerializer.Deserialize<T>(json, Options);

    /// <summary>Reads a request from a client that cannot be trusted.</summary>
    /// <exception cref="GuildRefusedException">It is malformed or incomplete.</exception>
    public static Request ReadRequest(string? json)
    {
        try
        {
            return JsonSerializer.Deserialize<Request>(json ?? "", Strict) ?? throw new JsonException();
        }
        catch (Exception error) when (error is JsonException or NotSupportedException or InvalidOperationException or FormatException or ArgumentException)
        {
            throw new GuildRefusedException("The request is not understood.");
        }
    }

    private sealed class RoundTripDates : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDateTime();

        public override void Write(Utf8JsonWriter writer, DateTime date, JsonSerializerOptions options) =>
            writer.WriteStringValue(date.ToString("O", CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// To write a text at once, the serializer takes buffers of several times its length, and keeps them. For answers of 400,000
    /// characters on many threads, they would be most of a server's memory.
    /// </summary>
    private sealed class TextInPieces : JsonConverter<string>
    {
        private const int PieceLength = 4096;

        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString();

        public override void Write(Utf8JsonWriter writer, string text, JsonSerializerOptions options)
        {
            if (text.Length <= PieceLength)
            {
                writer.WriteStringValue(text);
                return;
            }

            ReadOnlySpan<char> rest = text;
            for (; rest.Length > PieceLength; rest = rest[PieceLength..])
                writer.WriteStringValueSegment(rest[..PieceLength], isFinalSegment: false);
            writer.WriteStringValueSegment(rest, isFinalSegment: true);
        }
    }
}
