namespace Engine;

/// <summary>Persistent files. Names are relative, with "/" between folders. All methods may be called from background threads.</summary>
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
