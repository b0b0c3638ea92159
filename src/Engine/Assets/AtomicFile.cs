namespace Engine;

/// <summary>
/// Writes a file under a temporary name and then renames it, so that an interrupted write leaves no incomplete
/// file.
/// </summary>
public static class AtomicFile
{
    public static void Write(string path, Action<FileStream> write)
    {
        string temporary = path + ".new";
        using (FileStream file = HeldFile.WaitFor(() => File.Create(temporary)))
            write(file);
        HeldFile.WaitFor(() => File.Move(temporary, path, overwrite: true));
    }
}
