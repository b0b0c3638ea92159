namespace Play;

/// <summary>Files in memory that keep every state they have been in: each is what a kill at that moment would leave.</summary>
internal sealed class RecordingStorage : IStorage
{
    private readonly MemoryStorage files = new();
    private readonly List<Action<IStorage>> changes = [];

    public int ChangeCount => changes.Count;

    public MemoryStorage After(int changeCount)
    {
        MemoryStorage left = new();
        foreach (Action<IStorage> change in changes.Take(changeCount))
            change(left);
        return left;
    }

    public byte[]? Read(string name) => files.Read(name);

    public IReadOnlyList<string> List(string folder) => files.List(folder);

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        byte[] copy = content.ToArray();
        Change(storage => storage.Write(name, copy));
    }

    public void Rename(string name, string newName) => Change(storage => storage.Rename(name, newName));

    public void Delete(string name) => Change(storage => storage.Delete(name));

    private void Change(Action<IStorage> change)
    {
        lock (changes)
        {
            change(files);
            changes.Add(change);
        }
    }
}
