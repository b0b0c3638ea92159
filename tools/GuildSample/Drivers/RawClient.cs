using System.Collections.Concurrent;

namespace GuildTools;

/// <summary>A connection without a game: it sends whatever it is given and never reconnects. For tests and benchmarks.</summary>
public sealed class RawClient : IDisposable
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(60);

    private readonly IGuildLink link;
    private readonly ConcurrentDictionary<long, TaskCompletionSource<Answer>> calls = [];
    private readonly ConcurrentDictionary<long, Action<string?>> watches = [];
    private long lastNumber;

    private RawClient(IGuildLink link, string id)
    {
        this.link = link;
        Id = id;
        link.Received += Receive;
    }

    public string Id { get; }

    /// <summary>Opens the link without naming a player.</summary>
    public static async Task<RawClient> Open(IGuildLink link, string id = "")
    {
        RawClient client = new(link, id);
        await link.Open();
        return client;
    }

    /// <summary>Connects as a player who has a member record.</summary>
    public static async Task<RawClient> Join(IGuildLink link, string id, int level = 10)
    {
        RawClient client = await Open(link, id);
        await client.Do(client.Greeting(id));
        await client.Do(new PutMember(id, id.ToUpperInvariant(), level));
        return client;
    }

    public static string KeyOf(string id) => $"key-of-{id}";

    public Hello Greeting(string id, bool isForeground = true) => PlayerKey.Greet(id, KeyOf(id), link.ServerName, isForeground);

    public Task<Answer> Ask(Request request) => Ask(request.ToJson());

    public Task<Answer> Ask(string json)
    {
        long number = Interlocked.Increment(ref lastNumber);
        TaskCompletionSource<Answer> answer = calls[number] = new(TaskCreationOptions.RunContinuationsAsynchronously);
        link.Send(number, json);
        return answer.Task.WaitAsync(Timeout);
    }

    /// <summary>Sends a request that has to succeed.</summary>
    public async Task<Answer> Do(Request request) =>
        await Ask(request) is var answer && answer.Outcome == EOutcome.Success ? answer : throw new InvalidOperationException($"{request}: {answer}");

    public async Task<T?> Get<T>(Request request) => GuildJson.Read<T>((await Do(request)).Json);

    public Task<T?> Read<T>(ENode node, string id) => Get<T>(new ReadRecord(new RecordPath(node, id)));

    /// <summary>Returns the new guild's id.</summary>
    public async Task<string> Found(string name, EGuildJoin join = EGuildJoin.FreeJoin, int minLevel = 0) =>
        (await Get<Guild>(new CreateGuild(new Guild { GuildCreatorUID = Id, GuildName = name, GuildJoinType = join, GuildMinLevel = minLevel })))!.GuildId!;

    public Task<Answer> Watch(ENode node, string id, Action<string?> received, long? after = null)
    {
        long watch = Interlocked.Increment(ref lastNumber);
        watches[watch] = received;
        return Ask(new Watch(watch, new RecordPath(node, id), after));
    }

    public void Dispose() => link.Dispose();

    private void Receive(ServerMessage message)
    {
        if (message.Answer == null)
            watches[message.Number](message.Json?.Text);
        else if (calls.TryRemove(message.Number, out TaskCompletionSource<Answer>? call))
            call.SetResult(message.Answer);
    }
}
