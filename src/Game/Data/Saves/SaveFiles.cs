using System.Text;

namespace Game.Data;

/// <summary>Reads and writes the files of sections. Encoding, decoding and disk access run on background threads.</summary>
internal sealed class SaveFiles
{
    private readonly SaveFolder folder;
    private readonly SaveCipher cipher;
    private readonly SaveWriter writer;

    public SaveFiles(IStorage storage, string password)
    {
        folder = new SaveFolder(storage);
        cipher = new SaveCipher(password);
        writer = new SaveWriter(folder, json => IsEncoded ? cipher.Encode(json) : json);
    }

    /// <summary>Called on the game's thread when writing to the disk has failed.</summary>
    public Action? WriteFailed { get; set; }

    /// <summary>Whether new files are encrypted. Both forms can be read.</summary>
    public bool IsEncoded { get; set; }

    public bool IsEmpty => folder.IsEmpty;

    /// <inheritdoc cref="SaveFolder.IsClosed"/>
    public bool IsClosed => folder.IsClosed;

    /// <summary>Reads the files of all sections in order, without writing anything.</summary>
    public SaveFile[] Read(IReadOnlyList<BaseDatasave> sections)
    {
        if (folder.Recover() is { } problem)
            Logger.LogWarning($"[Save] {problem}");

        // More threads would only wait for the JIT compiler.
        var files = new SaveFile[sections.Count];
        ParallelOptions some = new() { MaxDegreeOfParallelism = 4 };
        Parallel.For(0, files.Length, some, i => files[i] = SaveFile.Read(folder, cipher, sections[i]));
        return files;
    }

    /// <summary>The plain JSON of all files that could be sections of a later version, by key.</summary>
    public Dictionary<string, string> ReadOthers(Predicate<string> isKnown) =>
        folder.Names.Where(name => UnknownSection.IsKey(name) && !isKnown(name)).ToDictionary(static name => name, ReadText);

    /// <summary>For a file that could be parsed but has values that the section cannot use.</summary>
    public SaveFile ReadBackup(BaseDatasave section, string problem) => SaveFile.ReadBackup(folder, cipher, section, problem);

    /// <summary>Serialises the sections now and writes them in the background.</summary>
    public void Write(IReadOnlyCollection<BaseDatasave> changed)
    {
        if (changed.Count > 0)
            writer.Write(Capture(changed));

        writer.Continue();
        TakeReports();
    }

    /// <summary>Blocks until everything is on disk. Returns false when writing fails.</summary>
    public bool Flush()
    {
        bool isWritten = writer.Flush();
        TakeReports();
        return isWritten;
    }

    /// <summary>The plain JSON of a section's file, or an empty string when there is none.</summary>
    public string ReadText(string key)
    {
        try
        {
            return folder.Read(key) is { } content ? Encoding.UTF8.GetString(cipher.Decode(content)) : "";
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Logger.LogWarning($"Get file raw data Failed {error.Message}\n{key}");
            return "";
        }
    }

    public void Clear()
    {
        writer.Forget();
        folder.Clear();
    }

    /// <summary>A section that cannot be serialised does not prevent the others from being saved.</summary>
    private static Dictionary<string, byte[]> Capture(IEnumerable<BaseDatasave> sections)
    {
        Dictionary<string, byte[]> captured = [];
        foreach (BaseDatasave section in sections)
            try
            {
                captured.Add(section.Key, SaveJson.Write(section));
            }
            catch (Exception error)
            {
                Logger.LogError(section.Key, error);
            }

        return captured;
    }

    private void TakeReports()
    {
        while (writer.Reports.TryDequeue(out string? report))
        {
            Logger.LogWarning(report);
            Listeners.Call(WriteFailed);
        }
    }
}
