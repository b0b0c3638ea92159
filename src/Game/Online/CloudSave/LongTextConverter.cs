using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Online;

/// <summary>
/// Writes a text piece by piece. The serializer would reserve six times the length of the whole text for its escapes, which is
/// megabytes for a save, and keep that buffer.
/// </summary>
internal sealed class LongTextConverter : JsonConverter<string>
{
    private const int PieceLength = 4096;

    public override string? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => reader.GetString();

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options)
    {
        ReadOnlySpan<char> rest = value;
        for (; rest.Length > PieceLength; rest = rest[PieceLength..])
            writer.WriteStringValueSegment(rest[..PieceLength], isFinalSegment: false);
        writer.WriteStringValueSegment(rest, isFinalSegment: true);
    }
}
