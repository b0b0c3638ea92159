namespace Engine;

/// <summary>Persistent files. Names are relative, with "/" between folders. All methods may be called from background threads.</summary>
public interface IStorage
{
    byte[]? Read(string name);

    /// <summary>Replaces the whole file. If that fails, the old file is unchanged.</summary>
    void Write(string name, ReadOnlySpan<byte> content);

    /// <summary>Replaces an existing file with the new name.</summary>
    void Rename(string name, string newName);

    void Delete(string name);

    IReadOnlyList<string> List(string folder);
}
