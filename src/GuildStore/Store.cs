using System.Data.Common;
using System.Net.Sockets;

namespace GuildStore;

/// <summary>
/// The guild database with its rules, the same inside a game and inside a server. Clients reach it through a
/// <see cref="Session"/>. It is thread-safe; on SQLite, work that meets no other work completes before the call returns.
/// </summary>
public sealed class Store : IAsyncDisposable
{
    /// <summary>How often a server calls <see cref="Maintain"/>.</summary>
    public static readonly TimeSpan MaintenanceInterval = TimeSpan.FromSeconds(4);

    /// <summary>Clocks of games and servers may differ by this much.</summary>
    private static readonly TimeSpan ClockTolerance = TimeSpan.FromDays(1);

    private static readonly TimeSpan AnswerLifetime = TimeSpan.FromDays(1);

    private readonly Database database;
    private readonly TimeProvider time;
    private readonly Action<string> warn;
    private readonly CancellationTokenSource closing = new();
    private Task listening = Task.CompletedTask;
    private long knownWeek;
    private long clockError;
    private volatile bool isFailing;

    private Store(Database database, TimeProvider time, GuildLimits limits, Action<string> warn)
    {
        this.database = database;
        this.time = time;
        this.warn = warn;
        Limits = limits;
        Rates = new Rates(limits, time);
        Watches = new Watches(this);
        Presence = new Presence(this, database.IsShared);
    }

    /// <summary>A random id that the database got when it was created.</summary>
    public string DatabaseId { get; private set; } = "";

    public GuildLimits Limits { get; }

    public Rates Rates { get; }

    internal Watches Watches { get; }

    internal Presence Presence { get; }

    internal DateTime Now => time.GetUtcNow().UtcDateTime.AddTicks(-Volatile.Read(ref clockError));

    /// <summary>Opens the database and takes it over.</summary>
    /// <param name="warn">Receives log lines, on any thread. They never hold keys or chat.</param>
    public static async Task<Store> Open(Database database, TimeProvider time, GuildLimits limits, Action<string> warn)
    {
        Store store = new(database, time, limits, warn);
        try
        {
            await database.Open();
            store.DatabaseId = $"{await store.Read(static records => records.Counter("database")):x16}";
            store.listening = database.Listen(changes => store.Watches.Refresh(changes), warn, store.closing.Token);
            await store.Maintain();
            return store;
        }
        catch (Exception error)
        {
            database.Dispose();
            if (error is DbException or SocketException)
                throw new IOException($"{database.Name} cannot be opened: {error.GetBaseException().Message}", error);
            throw;
        }
    }

    /// <summary>Starts a new week, writes this server's heartbeat, and removes expired data. It never throws.</summary>
    public async Task Maintain()
    {
        try
        {
            Rates.ForgetIdle();
            if (await database.ReadClock() is { } now)
                Volatile.Write(ref clockError, (time.GetUtcNow().UtcDateTime - now).Ticks);
            await TurnWeek();
            await Presence.Maintain();
            await Write(records => records.DeleteExpiredAnswers(Now));
            isFailing = false;
        }
        catch (Exception error)
        {
            Report(error);
        }
    }

    /// <summary>The database can be read, and the last write has succeeded.</summary>
    public async Task<bool> IsHealthy()
    {
        try
        {
            await Read(static records => records.Counter("week"));
        }
        catch (Exception error)
        {
            Report(error);
        }

        return !isFailing;
    }

    /// <summary>Close the sessions first.</summary>
    public async ValueTask DisposeAsync()
    {
        closing.Cancel();
        await listening;
        database.Dispose();
    }

    /// <summary>The first connection of a player registers the player's key.</summary>
    /// <param name="isServer">Whether a name means this server. What was signed for another one is refused.</param>
    internal async Task Authenticate(Hello hello, string address, Predicate<string> isServer)
    {
        Checks.Require(hello.Version == Hello.CurrentVersion, $"{GuildFailures.OtherVersion} {Hello.CurrentVersion}, the game {hello.Version}.");
        string id = Checks.Id(hello.PlayerId);
        Checks.Require(isServer(hello.Server), $"{GuildFailures.OtherName} \"{hello.Server}\". If players shall use it, its host sets GUILDS_HOST.");
        Checks.Require(PlayerKey.IsGenuine(hello), GuildFailures.ForeignKey);

        (string PublicKey, string FormerHash)? known = await Read(records => records.Keys(id));
        if (known == null)
        {
            Rates.Take(ERate.NewPlayers, address);
            await Write(records => records.Register(id, hello.Key));
        }
        else if (known is { PublicKey: "", FormerHash: var hash } && PlayerKey.KnowsFormerKey(hello, hash))
        {
            await Write(records => records.ReplaceFormerKey(id, hello.Key));
        }

        // Read again, because another connection may have registered the player at the same time.
        known = await Read(records => records.Keys(id));
        Checks.Require(known?.PublicKey == hello.Key, GuildFailures.ForeignKey);
    }

    internal Task<Answer> Execute(Query query, string player) => Read(records => new Call(records, player, Limits, Now).Execute(query));

    /// <param name="sender">Its watches have heard of the command's changes when this returns.</param>
    internal async Task<Answer> Execute(Command command, string player, Session sender)
    {
        string id = Checks.Id(command.CommandId);
        if (GuildWeek.StartOf(Now).Ticks > Volatile.Read(ref knownWeek))
            await TurnWeek();

        string guild = command is IGuildCommand named ? named.GuildId : database.IsShared ? await Read(records => records.GuildIdOf(player)) : "";
        return await Write(async records =>
        {
            if (await records.StoredAnswer(player, id) is { } earlier)
                return earlier;

            Answer answer = await new Call(records, player, Limits, Now).Execute(command);

            // What has changed nothing may run again when the player asks so late.
            bool isDurable = command is DurableCommand && answer.Outcome == EOutcome.Success;
            await records.StoreAnswer(player, id, answer, Now + (isDurable ? DurableCommand.AnswerLifetime : AnswerLifetime));
            return answer;
        }, sender, guild);
    }

    internal Task<T> Read<T>(Func<Records, Task<T>> work) => database.Read(connection => work(new Records(connection, database, new Changes())));

    internal Task Write(Func<Records, Task> work, Session? sender = null) => Write(async records =>
    {
        await work(records);
        return true;
    }, sender);

    /// <param name="guild">See <see cref="Database.Write"/>.</param>
    internal async Task<T> Write<T>(Func<Records, Task<T>> work, Session? sender = null, string guild = "")
    {
        Changes changes = new();
        try
        {
            T result = await database.Write(connection => work(new Records(connection, database, changes)), changes, guild);

            // Without changes it proves nothing: that succeeds on a full disk, too.
            if (!changes.IsEmpty)
                isFailing = false;
            return result;
        }
        finally
        {
            // Also after an error: a commit whose confirmation was lost has still happened.
            await Watches.Refresh(changes, sender);
        }
    }

    /// <summary>Logs the first error of an outage.</summary>
    internal void Report(Exception error)
    {
        if (!isFailing && !closing.IsCancellationRequested)
            warn($"{database.Name} failed: {error.GetType().Name}: {error.Message}");
        isFailing = true;
    }

    private async Task TurnWeek()
    {
        DateTime now = Now;
        long week = GuildWeek.StartOf(now).Ticks;
        await Write(async records =>
        {
            // A week that has not begun was stored while the clock was ahead. It would stop the reset until its date.
            long stored = await records.Counter("week", locks: true);
            bool isWrong = stored > (now + ClockTolerance).Ticks;
            if (stored >= week && !isWrong)
                return;

            if (!isWrong)
                await records.EmptyWeek();
            await records.SetCounter("week", week);
        });
        Volatile.Write(ref knownWeek, week);
    }
}
