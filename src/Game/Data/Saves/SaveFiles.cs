using System.Text;

namespace Game.Data;

/// <summary>Reads and writes the files of sections. Decoding, encoding and writing run on background threads.</summary>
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

    /// <summary>The disk has refused a write. Raised on the frame.</summary>
    public Action? WriteFailed { get; set; }

    /// <summary>Whether files are encoded from now on. Both forms are read.</summary>
    public bool IsEncoded { get; set; }

    /// <summary>Reads the files of all sections, in their order. Nothing is written by it.</summary>
    public SaveFile[] Read(IReadOnlyList<BaseDatasave> sections)
    {
        if (folder.Recover() is { } problem)
            Logger.Warn($"[Save] {problem}");

        // More threads would only wait for the compiler.
        var files = new SaveFile[sections.Count];
        ParallelOptions some = new() { MaxDegreeOfParallelism = 4 };
        Parallel.For(0, files.Length, some, i => files[i] = SaveFile.Read(folder, cipher, sections[i]));
        return files;
    }

    /// <summary>For a file that could be parsed but holds values with which its section cannot work.</summary>
    public SaveFile ReadBackup(BaseDatasave section, string problem) => SaveFile.ReadBackup(folder, cipher, section, problem);

    /// <summary>Captures the sections now and goes on writing what waits.</summary>
    public void Write(IReadOnlyCollection<BaseDatasave> changed)
    {
        if (changed.Count > 0)
            writer.Write(Capture(changed));

        writer.Continue();
        TakeReports();
    }

    /// <summary>Returns when all is on the disk; false when the disk refuses it.</summary>
    public bool Flush()
    {
        bool isWritten = writer.Flush();
        TakeReports();
        return isWritten;
    }

    /// <summary>The plain JSON in a section's file; empty when there is none.</summary>
    public string ReadText(string key)
    {
        try
        {
            return folder.Read(key) is { } content ? Encoding.UTF8.GetString(cipher.Decode(content)) : "";
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Logger.Warn($"Get file raw data Failed {error.Message}\n{key}");
            return "";
        }
    }

    public void Clear()
    {
        writer.Forget();
        folder.Clear();
    }

    /// <summary>A section that cannot be written keeps no other from it.</summary>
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
                Logger.Error(section.Key, error);
            }

        return captured;
    }

    private void TakeReports()
    {
        while (writer.Reports.TryDequeue(out string? report))
        {
            Logger.Warn(report);
            Listeners.Call(WriteFailed);
        }
    }
}
