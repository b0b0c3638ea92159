using System.Text.Json;

namespace Game.Data;

/// <summary>The result of reading a section's files: its values, or the reason why there are none.</summary>
internal sealed record SaveFile(SectionValues? Values = null, string? Problem = null, bool IsLost = false)
{
    /// <summary>Thread-safe, as it does not change the section.</summary>
    public static SaveFile Read(SaveFolder folder, SaveCipher cipher, BaseDatasave section)
    {
        (SectionValues? values, string? problem) = Parse(folder.Read, section, cipher);
        return values != null && problem == null ? new SaveFile(values) : ReadBackup(folder, cipher, section, problem, values);
    }

    /// <summary>Renames a damaged file and reads its backup. If that is damaged too, keeps the readable values of either.</summary>
    /// <param name="problem">What is wrong with the file, or null when it is missing.</param>
    /// <param name="values">The values that could be read from it.</param>
    public static SaveFile ReadBackup(SaveFolder folder, SaveCipher cipher, BaseDatasave section, string? problem, SectionValues? values = null)
    {
        if (problem != null)
            problem += SetAside(folder, section.Key);

        (SectionValues? older, string? olderProblem) = Parse(folder.ReadBackup, section, cipher);
        problem ??= olderProblem == null && older == null ? null : "is missing";
        if (problem == null)
            return new SaveFile();
        if (older != null && olderProblem == null)
            return new SaveFile(older, $"{problem}; its backup is used");

        return (values ?? older) is { } rest
            ? new SaveFile(rest, $"{problem}; there is no good backup either and only what can be read is kept", IsLost: true)
            : new SaveFile(null, $"{problem}; there is no backup either and it begins anew", IsLost: true);
    }

    /// <summary>If there are values as well as a problem, the problem concerns only some properties.</summary>
    private static (SectionValues? Values, string? Problem) Parse(Func<string, byte[]?> read, BaseDatasave section, SaveCipher cipher)
    {
        try
        {
            if (read(section.Key) is not { } content)
                return (null, null);

            SectionValues values = SaveJson.Read(section, cipher.Decode(content));
            return (values, values.Problem is { } problem ? $"is damaged ({problem})" : null);
        }
        catch (Exception error) when (error is InvalidDataException or JsonException or IOException or UnauthorizedAccessException)
        {
            return (null, $"is damaged ({error.Message})");
        }
    }

    private static string SetAside(SaveFolder folder, string key)
    {
        try
        {
            folder.SetAside(key);
            return "";
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return $" and cannot be set aside ({error.Message})";
        }
    }
}
