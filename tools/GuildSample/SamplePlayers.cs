/*
 * Starts a game for a player when its id is first asked for, and returns the same host afterwards.
 * The games share one local store, or use the server if an address is given.
 */
using System.Security.Cryptography;
using Game.Guilds;
using GuildStore;

namespace GuildTools;

/// <summary>One game for each player that the sample acts as. Keys and saves are kept in its folder, so a player can return.</summary>
internal sealed class SamplePlayers(string folder, GuildAddress? server) : IDisposable
{
    private const string Root = "Game-Test";

    private readonly Dictionary<string, Host> hosts = [];
    private readonly Store? store = server != null
        ? null
        : Store.Open(new SqliteDatabase(SqliteDatabase.FileIn(folder, Root)), TimeProvider.System, GuildLimits.Default, Console.Error.WriteLine).GetAwaiter().GetResult();

    public event Action<Host>? Started;

    public HeadlessGames Games { get; } = new();

    public Host this[string id]
    {
        get
        {
            if (hosts.TryGetValue(id, out Host? host))
                return host;

            string home = Path.Combine(folder, Game.Online.CloudFolder.Escape(id));
            // The host is stored before Started is raised, so a handler that asks for the same id
            // gets it instead of starting a second game.
            host = hosts[id] = Games.Start(id, KeyIn(home), server, store, home);
            Started?.Invoke(host);
            // Waits until the connection leaves Connecting, reports a problem or is null, for 20
            // seconds at most; the host is returned in any case.
            Games.RunUntil(() => host.Get<IGuildConnection>() is not { State: EGuildConnection.Connecting, Problem: "" }, TimeSpan.FromSeconds(20));
            return host;
        }
    }

    public void Dispose()
    {
        // The games go first, as they use the store.
        Games.Dispose();
        store?.DisposeAsync().AsTask().Wait();
    }

    private static string KeyIn(string home)
    {
        string file = Path.Combine(Directory.CreateDirectory(home).FullName, "key");
        if (!File.Exists(file))
            File.WriteAllText(file, RandomNumberGenerator.GetHexString(32));
        return File.ReadAllText(file);
    }
}
