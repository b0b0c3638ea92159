using System.Collections.Concurrent;

namespace Engine;

/// <summary>Files in memory, for tests and headless battles.</summary>
public sealed class MemoryStorage : IStorage
{
    private readonly ConcurrentDictionary<string, byte[]> files = new();

    /// <summary>A copy of the current files, for example for another host.</summary>
    public MemoryStorage Copy()
    {
        MemoryStorage copy = new();

        foreach ((string name, byte[] content) in files)
            copy.files[name] = content;

        return copy;
    }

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
