using System.Security.Cryptography;

namespace Game.Data;

/// <summary>
/// All sections that changed together in one file, which is written before their own files. After a crash, either
/// all of them are new or none is.
/// </summary>
internal static class SaveJournal
{
    public static byte[] Pack(IReadOnlyDictionary<string, byte[]> files)
    {
        using MemoryStream content = new();
        using (BinaryWriter writer = new(content))
        {
            writer.Write(files.Count);
            foreach ((string name, byte[] file) in files)
            {
                writer.Write(name);
                writer.Write(file.Length);
                writer.Write(file);
            }
        }

        byte[] entries = content.ToArray();
        return [.. SHA256.HashData(entries), .. entries];
    }

    /// <summary>Returns null when the journal is incomplete or damaged.</summary>
    public static Dictionary<string, byte[]>? Unpack(byte[] journal)
    {
        ReadOnlySpan<byte> entries = journal.AsSpan(Math.Min(SHA256.HashSizeInBytes, journal.Length));
        if (!journal.AsSpan().StartsWith(SHA256.HashData(entries)))
            return null;

        Dictionary<string, byte[]> files = [];
        using BinaryReader reader = new(new MemoryStream(entries.ToArray()));
        for (int count = reader.ReadInt32(); count > 0; count--)
            files.Add(reader.ReadString(), reader.ReadBytes(reader.ReadInt32()));
        return files;
    }
}
