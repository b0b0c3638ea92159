using System.Text.Json;

namespace Game.Data;

/// <summary>What the files of one section gave: its values, or why there are none.</summary>
internal sealed record SaveFile(SectionValues? Values = null, string? Problem = null, bool IsLost = false)
{
    /// <summary>May run beside the frame: it touches no section.</summary>
    public static SaveFile Read(SaveFolder folder, SaveCipher cipher, BaseDatasave section)
    {
        (SectionValues? values, string? problem) = Parse(folder.Read(section.Key), cipher, section.GetType());
        if (values != null)
            return new SaveFile(values);

        if (problem != null)
            folder.SetAside(section.Key);

        (SectionValues? older, string? olderProblem) = Parse(folder.ReadBackup(section.Key), cipher, section.GetType());
        problem ??= olderProblem == null && older == null ? null : "is missing";
        if (problem == null)
            return new SaveFile();

        return older == null
            ? new SaveFile(null, $"{problem}; there is no backup either and it begins anew", IsLost: true)
            : new SaveFile(older, $"{problem}; its backup is used");
    }

    private static (SectionValues? Values, string? Problem) Parse(byte[]? content, SaveCipher cipher, Type section)
    {
        try
        {
            return content == null ? (null, null) : (SaveJson.Read(section, cipher.Decode(content)), null);
        }
        catch (Exception error) when (error is InvalidDataException or JsonException)
        {
            return (null, $"is damaged ({error.Message})");
        }
    }
}
