namespace Desktop;

/// <summary>
/// Prevents two running games from writing to the same saves. The operating system releases the lock when the
/// process ends.
/// </summary>
internal sealed class FolderLock : IDisposable
{
    private readonly FileStream? file;

    private FolderLock(FileStream? file) => this.file = file;

    /// <summary>Returns null while another game uses the folder. A read-only folder needs no lock.</summary>
    public static FolderLock? Take(string folder)
    {
        string path = Path.Combine(folder, "running");
        try
        {
            Directory.CreateDirectory(folder);
            return new FolderLock(new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return new FolderLock(null);
        }
    }

    public void Dispose() => file?.Dispose();
}
