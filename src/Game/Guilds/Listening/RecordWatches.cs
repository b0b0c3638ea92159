using GuildProtocol;

namespace Game.Guilds;

/// <summary>
/// The store sends whole records; this hands them to the listeners. All listeners of one record share a watch, except that each
/// listener of a chat or log has its own, because each begins with the existing entries.
/// </summary>
internal sealed class RecordWatches(GuildConnection connection)
{
    private const float RetrySeconds = 1;

    private readonly Dictionary<long, RecordWatch> watches = [];
    private long lastId;

    public void Add(NodeListener listener)
    {
        if (Find(listener) != null)
            return;

        RecordPath path = RecordPath.Split(listener.Node, listener.Path).Record;
        RecordWatch? watch = path.IsList ? null : watches.Values.FirstOrDefault(other => other.Path == path);
        if (watch == null)
            watches.Add(++lastId, watch = new RecordWatch(lastId, path));

        // A whole record is reported before its fields.
        watch.States = [.. watch.States.Append(new ListenerState(listener)).OrderBy(static state => state.Fields.Length)];
        Register(watch);
    }

    public void Remove(NodeListener listener)
    {
        if (Find(listener) is not { } watch)
            return;

        watch.States = Array.FindAll(watch.States, state => state.Listener != listener);
        if (watch.States.Length == 0 && watches.Remove(watch.Id))
            connection.Post(new Unwatch(watch.Id));
    }

    public void RegisterAll(bool isOtherDatabase)
    {
        foreach (RecordWatch watch in watches.Values)
        {
            if (isOtherDatabase)
                watch.After = null;
            Register(watch);
        }
    }

    public void Receive(long id, string? json)
    {
        if (!watches.TryGetValue(id, out RecordWatch? watch))
            return;

        if (watch.Path.IsList)
        {
            ReceiveEntries(watch, GuildJson.Read<List<Entry>>(json) ?? []);
            return;
        }

        // A handler may have removed a listener that comes later in the list.
        foreach (ListenerState state in watch.States.Where(state => watch.States.Contains(state)))
            state.Update(new GuildSnapshot(watch.Path.Id, json));
    }

    private static void ReceiveEntries(RecordWatch watch, List<Entry> entries)
    {
        foreach (Entry entry in entries.Where(entry => entry.Number > (watch.After ?? 0)))
        {
            watch.After = entry.Number;
            foreach (ListenerState state in watch.States)
                Listeners.Call(state.Listener.Handler, new GuildSnapshot(Entry.KeyOf(entry.Number), entry.Json));
        }
    }

    private RecordWatch? Find(NodeListener listener) => watches.Values.FirstOrDefault(watch => watch.States.Any(state => state.Listener == listener));

    private void Register(RecordWatch watch)
    {
        if (!watches.ContainsKey(watch.Id))
            return;

        connection.Post(new Watch(watch.Id, watch.Path, watch.After), answer =>
        {
            if (answer.Outcome == EOutcome.Unavailable)
                connection.Delay(RetrySeconds, () => Register(watch));
            else if (answer.Outcome == EOutcome.Refused)
                Logger.Log($"[Guild] {watch.Path} cannot be watched now: {answer.Message}");
            else
                watch.After ??= 0;
        });
    }

    private sealed class RecordWatch(long id, RecordPath path)
    {
        public long Id => id;

        public RecordPath Path => path;

        public ListenerState[] States { get; set; } = [];

        /// <summary>The last entry of a list that was reported.</summary>
        public long? After { get; set; }
    }
}
