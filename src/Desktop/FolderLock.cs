using Engine;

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
            return new FolderLock(HeldFile.WaitFor(() => new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None)));
        }
        catch (IOException) when (IsLocked(path))
        {
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return new FolderLock(null);
        }
    }

    public void Dispose() => file?.Dispose();

    /// <summary>A read-only disk may hold the file of an earlier game. Unlike a locked file, it can be read.</summary>
    private static bool IsLocked(string path)
    {
        try
        {
            using FileStream file = File.OpenRead(path);
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return error is IOException && File.Exists(path);
        }
    }
}
