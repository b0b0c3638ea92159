using System.Text.Json;

namespace Game.Data;

/// <summary>
/// A section that only a later version of the game knows. It stays in the save folder and in the cloud copy like all others, so
/// that the later version finds it on every device.
/// </summary>
internal sealed class UnknownSection(string key) : BaseDatasave(key)
{
    /// <summary>Far more than any section has.</summary>
    private const int MostCharacters = 1_000_000;

    private const int MostLettersInKey = 60;

    /// <summary>Returns null unless the text is a section that names itself like its file: others may put anything into the folder.</summary>
    public static UnknownSection? Read(string key, string text)
    {
        if (!IsKey(key) || text.Length is 0 or > MostCharacters)
            return null;

        try
        {
            Dictionary<string, JsonElement> members = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? [];
            return members.Remove(nameof(Key), out JsonElement name) && name.ToString() == key ? new UnknownSection(key) { Others = members } : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Backups, damaged files and those of other programs have an extension.</summary>
    public static bool IsKey(string file) => file.Length is > 0 and <= MostLettersInKey && file.All(char.IsAsciiLetterOrDigit);
}
