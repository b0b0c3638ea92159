using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The files that outlive the program. Names are relative, with "/" between folders. All calls may come from
/// work beside the frame.
/// </summary>
public interface IStorage
{
    byte[]? Read(string name);

    /// <summary>Replaces the whole file or, if that fails, leaves the old one as it was.</summary>
    void Write(string name, ReadOnlySpan<byte> content);

    /// <summary>Takes the place of a file of the new name.</summary>
    void Rename(string name, string newName);

    void Delete(string name);

    IReadOnlyList<string> List(string folder);
}

/// <summary>Files on the disk below one folder.</summary>
public sealed class FolderStorage(string root) : IStorage
{
    private readonly string root = Path.GetFullPath(root);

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

        File.Move(temporary, path, overwrite: true);
    }

    public void Rename(string name, string newName) => File.Move(PathOf(name), PathOf(newName), overwrite: true);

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

    private string PathOf(string name)
    {
        string path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" leads out of the folder of saved files.");
    }
}

/// <summary>Files that end with the program: for tests and headless battles.</summary>
public sealed class MemoryStorage : IStorage
{
    private readonly ConcurrentDictionary<string, byte[]> files = new();

    public byte[]? Read(string name) => files.TryGetValue(name, out byte[]? content) ? (byte[])content.Clone() : null;

    public void Write(string name, ReadOnlySpan<byte> content) => files[name] = content.ToArray();

    public void Rename(string name, string newName)
    {
        if (files.TryRemove(name, out byte[]? content))
            files[newName] = content;
    }

    public void Delete(string name) => files.TryRemove(name, out _);

    public IReadOnlyList<string> List(string folder) =>
        [.. files.Keys.Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
}
