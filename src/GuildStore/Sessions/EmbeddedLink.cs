namespace GuildStore;

/// <summary>A connection to a store in the same process.</summary>
/// <param name="opening">The store, which may still be opening.</param>
/// <param name="isInline">Handles each request inside the call that sends it, which makes a run repeatable. Otherwise the thread pool does.</param>
public sealed class EmbeddedLink(Task<Store> opening, bool isInline) : IGuildLink
{
    private Session? session;

    public event Action<ServerMessage>? Received;

    public bool IsClosed { get; private set; }

    public string ServerName => GuildAddress.Local;

    /// <summary>Completes when all requests so far are handled and, after <see cref="Dispose"/>, the session is closed.</summary>
    public Task Idle { get; private set; } = Task.CompletedTask;

    public Task Open() => Enqueue(async () =>
    {
        Lock receiving = new();
        session = new Session(await opening, "embedded", name => name == ServerName, message =>
        {
            lock (receiving)
                Received?.Invoke(message);
        });
    });

    public void Send(long number, string request) => Enqueue(() => session?.Handle(number, request) ?? Task.CompletedTask);

    public void Dispose()
    {
        IsClosed = true;
        Enqueue(() => session?.Close() ?? Task.CompletedTask);
    }

    private Task Enqueue(Func<Task> work) =>
        Idle = isInline && Idle.IsCompleted ? work() : Idle.ContinueWith(_ => work(), TaskScheduler.Default).Unwrap();
}
