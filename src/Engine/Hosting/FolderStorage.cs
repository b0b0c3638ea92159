/*
 * Stores each named file below one root folder, and PathOf turns every name into a full path
 * before the disk is touched. Reads, writes, moves and deletions go through HeldFile, which
 * retries while another program holds the file.
 */
namespace Engine;

/// <summary>Files in a folder on the disk.</summary>
public sealed class FolderStorage(string root) : IStorage
{
    /// <summary>Ends with exactly one separator, whether the given path has one, like that of a drive, or not.</summary>
    private readonly string root = Path.GetFullPath(Path.GetFullPath(root) + Path.DirectorySeparatorChar);

    /// <summary>
    /// Returns null if the file or its folder is missing. Other errors reach the caller once the
    /// retries end.
    /// </summary>
    public byte[]? Read(string name)
    {
        try
        {
            return HeldFile.WaitFor(() => File.ReadAllBytes(PathOf(name)));
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        string path = PathOf(name);
        // The content goes to a neighbouring file first, so an interrupted write leaves the
        // previous version under the real name.
        string temporary = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        using (FileStream file = HeldFile.WaitFor(() => new FileStream(temporary, FileMode.Create)))
        {
            file.Write(content);
            // The data must be on the disk before the move replaces the old file.
            file.Flush(flushToDisk: true);
        }

        Move(temporary, path);
    }

    public void Rename(string name, string newName) => Move(PathOf(name), PathOf(newName));

    public void Delete(string name)
    {
        string path = PathOf(name);
        if (File.Exists(path))
            HeldFile.WaitFor(() => File.Delete(path));
    }

    public IReadOnlyList<string> List(string folder)
    {
        string path = PathOf(folder);
        return Directory.Exists(path)
            ? [.. Directory.GetFiles(path).Select(Path.GetFileName).Order(StringComparer.Ordinal).Select(file => $"{folder}/{file}")]
            : [];
    }

    private static void Move(string from, string to) => HeldFile.WaitFor(() => File.Move(from, to, overwrite: true));

    private string PathOf(string name)
    {
        string path = Path.GetFullPath(Path.Combine(root, name));
        // The root's final separator matters: without it, a sibling such as "saves2" would pass as
        // part of "saves".
        return path.StartsWith(root, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" leads out of the folder of saved files.");
    }
}
