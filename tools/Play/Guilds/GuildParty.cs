using Game.Core;
using GuildProtocol;
using GuildStore;

namespace Play;

/// <summary>Several headless games on one guild store, all on one thread and one calendar. The same seed ends the same way.</summary>
public sealed class GuildParty : TimeProvider, IDisposable
{
    private readonly List<GuildGame> games = [];
    private readonly List<EmbeddedLink> bystanders = [];
    private readonly HostOptions options;
    private readonly Store store;
    private DateTime now;

    public GuildParty(HostOptions? options = null)
    {
        this.options = options ?? new HostOptions();
        now = this.options.UtcStart ?? DateTime.UtcNow;
        store = Store.Open(new SqliteDatabase(null), this, GuildLimits.Default with { NewPlayersPerMinuteAndAddress = 10_000 }, Console.WriteLine).Result;
    }

    public IReadOnlyList<GuildGame> Games => games;

    /// <summary>The store goes by the clock of the game that is furthest.</summary>
    public override DateTimeOffset GetUtcNow()
    {
        now = games.Count > 0 && UtcClock.Now > now ? UtcClock.Now : now;
        return new DateTimeOffset(now.Ticks, TimeSpan.Zero);
    }

    public GuildGame Add(string name)
    {
        GuildGame game = new(name, store, options with { Seed = options.Seed * 100 + (ulong)games.Count, UtcStart = now });
        games.Add(game);
        return game;
    }

    /// <summary>A player without a game, who is online and sends these commands. Returns his id.</summary>
    public string AddBystander(string name, Func<string, Request[]> requests, int level = 10)
    {
        string id = $"bystander{bystanders.Count}";
        SendAs(id, key: id, [new PutMember(id, name, level), .. requests(id)]);
        return id;
    }

    /// <summary>Sends commands on a connection of their own, as another computer of that player would.</summary>
    public void SendAs(string id, string key, params Request[] requests)
    {
        EmbeddedLink link = new(Task.FromResult(store), isInline: true);
        bystanders.Add(link);
        link.Open();
        foreach (Request request in (Request[])[PlayerKey.Greet(id, key, GuildAddress.Local, isForeground: true), .. requests])
            link.Send(1, request.ToJson());
    }

    public void Run(double seconds)
    {
        for (double passed = 0; passed < seconds; passed += 0.02)
            games.ForEach(static game => game.Host.Frame());
    }

    /// <summary>Moves the date of the store and of all games.</summary>
    public void Skip(TimeSpan time)
    {
        now = GetUtcNow().UtcDateTime + time;
        foreach (GuildGame game in games)
        {
            game.Host.Enter();
            UtcClock.Set(now);
        }
    }

    public void Dispose()
    {
        bystanders.ForEach(static link => link.Dispose());
        GuildGame[] all = [.. games];
        games.Clear();
        Array.ForEach(all, static game => game.Dispose());
        store.DisposeAsync().AsTask().Wait();
    }
}
