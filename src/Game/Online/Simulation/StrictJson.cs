using System.Text.Json;

namespace Game.Online;

/// <summary>Reads the files of the stand-ins. A missing or null member is damage, so no half-filled record gets into the game.</summary>
internal static class StrictJson
{
    private static readonly JsonSerializerOptions Options = new() { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    /// <summary>Null when there is no such file.</summary>
    /// <exception cref="JsonException">The file is damaged.</exception>
    public static T? Read<T>(IStorage storage, string name)
        where T : class
    {
        if (storage.Read(name) is not { } content)
            return null;

        T value = JsonSerializer.Deserialize<T>(content, Options) ?? throw new JsonException($"{name} holds null.");
        return value is IEnumerable<object?> entries && entries.Contains(null) ? throw new JsonException($"{name} holds a null entry.") : value;
    }
}
