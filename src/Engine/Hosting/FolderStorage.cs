namespace Engine;

/// <summary>Files in a folder on the disk.</summary>
public sealed class FolderStorage(string root) : IStorage
{
    /// <summary>Ends with exactly one separator, whether the given path has one, like that of a drive, or not.</summary>
    private readonly string root = Path.GetFullPath(Path.GetFullPath(root) + Path.DirectorySeparatorChar);

    public byte[]? Read(string name)
    {
        try
        {
            return File.ReadAllBytes(PathOf(name));
        }
        catch (Exception error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
    }

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        string path = PathOf(name);
        string temporary = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        using (FileStream file = new(temporary, FileMode.Create))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }

        Move(temporary, path);
    }

    public void Rename(string name, string newName) => Move(PathOf(name), PathOf(newName));

    public void Delete(string name)
    {
        string path = PathOf(name);
        if (File.Exists(path))
            File.Delete(path);
    }

    public IReadOnlyList<string> List(string folder)
    {
        string path = PathOf(folder);
        return Directory.Exists(path)
            ? [.. Directory.GetFiles(path).Select(Path.GetFileName).Order(StringComparer.Ordinal).Select(file => $"{folder}/{file}")]
            : [];
    }

    /// <summary>On Windows, no file can be replaced while a virus scanner or a backup reads it, which takes a moment.</summary>
    private static void Move(string from, string to)
    {
        const int mostTries = 20;
        const int pause = 25;

        for (int tries = 1; ; tries++)
        {
            try
            {
                File.Move(from, to, overwrite: true);
                return;
            }
            catch (Exception error) when (OperatingSystem.IsWindows() && tries < mostTries && error is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(pause);
            }
        }
    }

    private string PathOf(string name)
    {
        string path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" leads out of the folder of saved files.");
    }
}
