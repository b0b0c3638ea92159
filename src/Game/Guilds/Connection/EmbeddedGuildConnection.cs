using System.Collections.Concurrent;
using Game.Online;
using GuildProtocol;
using GuildStore;

namespace Game.Guilds;

/// <summary>Runs the store inside the game, usually on the thread pool. It is opened when a linked account first needs it.</summary>
public sealed class EmbeddedGuildConnection : GuildConnection
{
    private static readonly TimeSpan ClosingTimeout = TimeSpan.FromSeconds(3);

    private readonly GuildSettings settings;
    private readonly GameClock clock = new();
    private readonly ConcurrentQueue<string> warnings = new();

    /// <summary>A host with a seed must be deterministic, so all work then runs on the game's thread.</summary>
    private readonly bool isInline = Host.Current.Options.Seed != null;

    private Task<Store>? opening;
    private EmbeddedLink? lastLink;
    private DateTime weekEnd;

    public EmbeddedGuildConnection(GuildSettings settings, Authentication accounts, SimulatedFailures failures)
        : base(settings, accounts, failures) => this.settings = settings;

    public override string Address => "embedded";

    protected override string Name => $"the embedded database in {File ?? "memory"}";

    private string? File => settings.Folder == null ? null : SqliteDatabase.FileIn(settings.Folder, settings.Root);

    public override void OnUpdate()
    {
        if (opening == null)
            return;

        clock.Set(UtcClock.Now);
        while (warnings.TryDequeue(out string? warning))
            Logger.LogWarning($"[Guild] {warning}");
        if (UtcClock.Now >= weekEnd && opening.IsCompletedSuccessfully)
        {
            weekEnd = GuildWeek.EndOf(UtcClock.Now);
            _ = isInline ? opening.Result.Maintain() : Task.Run(opening.Result.Maintain);
        }

        base.OnUpdate();
    }

    public override void OnDispose()
    {
        base.OnDispose();
        if (lastLink != null)
            Task.WaitAny([lastLink.Idle], ClosingTimeout);
        if (settings.SharedStore == null && opening is { IsCompletedSuccessfully: true })
            opening.Result.DisposeAsync().AsTask().Wait(ClosingTimeout);
    }

    protected override IGuildLink CreateLink()
    {
        clock.Set(UtcClock.Now);
        if (opening is null or { IsFaulted: true })
            opening = settings.SharedStore is { } shared ? Task.FromResult(shared) : isInline ? Open() : Task.Run(Open);
        return lastLink = new EmbeddedLink(opening, isInline);
    }

    private Task<Store> Open() => Store.Open(new SqliteDatabase(File) { SetAside = warnings.Enqueue }, clock, GuildLimits.Default, warnings.Enqueue);

    /// <summary>The game's clock, readable from any thread.</summary>
    private sealed class GameClock : TimeProvider
    {
        private long ticks;

        public void Set(DateTime utc) => Volatile.Write(ref ticks, utc.Ticks);

        public override DateTimeOffset GetUtcNow() => new(Volatile.Read(ref ticks), TimeSpan.Zero);
    }
}
