using Game.Core;

namespace Game.Online;

/// <summary>
/// The folder that stands in for the cloud: "cloud" in the game's folder, or one that several games share. Each access
/// holds a file lock, so a game sees another game's change completely or not at all.
/// </summary>
public sealed class CloudFolder
{
    private const int LockTimeoutMilliseconds = 5000;

    private readonly FileWork work;
    private readonly string? root;
    private readonly IStorage files;

    public CloudFolder(Host host)
    {
        work = host.GetOrAdd<FileWork>();
        string? folder = host.Options.SharedFolder ?? (host.Options.Folder is { } own ? Path.Combine(own, "cloud") : null);
        root = folder == null ? null : Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        files = root == null ? new MemoryStorage() : new FolderStorage(root);
    }

    /// <summary>The path, for the screens that name it.</summary>
    public string Location => root ?? "cloud";

    /// <summary>Turns an id into a file name. Ids come from files that a player can edit, and none may lead into another folder.</summary>
    public static string Escape(string id) => Uri.EscapeDataString(id).Replace(".", "%2E");

    /// <summary>Runs a job beside the frame while no other game can use the folder. The job must not touch the host.</summary>
    public Task<T> Use<T>(Func<IStorage, T> job) => work.Run(() =>
    {
        using FileStream? held = root == null ? null : TakeLock(root);
        return job(files);
    });

    /// <summary>The system releases the lock when its process ends, however it ends.</summary>
    private static FileStream TakeLock(string folder)
    {
        Directory.CreateDirectory(folder);
        string path = Path.Combine(folder, ".lock");
        long deadline = Environment.TickCount64 + LockTimeoutMilliseconds;
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path) && Environment.TickCount64 < deadline)
            {
#pragma warning disable RS0030 // Runs in the background, while another game holds the folder for moments.
                Thread.Sleep(2);
#pragma warning restore RS0030
            }
        }
    }
}
