using Game.Data;

namespace Game.Tests;

/// <summary>The sections of a player on files that outlive the host, so that a test can start the game again.</summary>
internal sealed class SavedPlayer : IDisposable
{
    public SavedPlayer(IStorage files, DateTime? utc = null, bool isEncoded = false, DatabaseManager? tables = null)
    {
        Host = new Host(new HostOptions { FailsOnError = false, UtcStart = utc ?? new HostOptions().UtcStart });
        Host.Add<DataFeatures>();
        (tables ?? DatabaseManager.Shared(App.Startup.AddTables, 1)).Join(Host);
        Saves = Host.Add(new DatasaveManager(Host, files) { Encode = isEncoded });
        App.Startup.AddSaves(Host, Saves);
    }

    public Host Host { get; }

    public DatasaveManager Saves { get; }

    public IEnumerable<string> Warnings => Host.Log.Lines.Where(line => line.Level == LogLevel.Warning).Select(line => line.Text);

    /// <summary>The game is closed in good order.</summary>
    public void Dispose() => Host.Dispose();
}
