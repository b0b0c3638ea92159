namespace Play;

/// <summary>Files in memory that keep every state they have been in: each is what a kill at that moment would leave.</summary>
internal sealed class RecordingStorage : IStorage
{
    private readonly MemoryStorage files = new();
    private readonly List<(string File, Action<IStorage> Make)> changes = [];

    public int ChangeCount => changes.Count;

    public MemoryStorage After(int changeCount)
    {
        MemoryStorage left = new();
        foreach ((_, Action<IStorage> make) in changes.Take(changeCount))
            make(left);
        return left;
    }

    /// <summary>The files that were changed after so many changes.</summary>
    public IEnumerable<string> ChangedAfter(int changeCount) => changes.Skip(changeCount).Select(static change => change.File).Distinct();

    public byte[]? Read(string name) => files.Read(name);

    public IReadOnlyList<string> List(string folder) => files.List(folder);

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        byte[] copy = content.ToArray();
        Change(name, storage => storage.Write(name, copy));
    }

    public void Rename(string name, string newName) => Change(name, storage => storage.Rename(name, newName));

    public void Delete(string name) => Change(name, storage => storage.Delete(name));

    private void Change(string file, Action<IStorage> make)
    {
        lock (changes)
        {
            make(files);
            changes.Add((file, make));
        }
    }
}
