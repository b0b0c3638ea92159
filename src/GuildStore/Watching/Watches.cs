namespace GuildStore;

/// <summary>The records that this server's sessions watch.</summary>
internal sealed class Watches(Store store)
{
    private readonly Dictionary<RecordPath, WatchedRecord> records = [];

    /// <summary>Completes when the watcher has the present state.</summary>
    public Task Add(Watcher watcher)
    {
        WatchedRecord? record;
        lock (records)
        {
            if (!records.TryGetValue(watcher.Path, out record))
                records.Add(watcher.Path, record = new WatchedRecord(store, watcher.Path));
            record.Watchers = [.. record.Watchers, watcher];
        }

        return record.Refresh();
    }

    public void Remove(Watcher watcher)
    {
        lock (records)
        {
            WatchedRecord record = records[watcher.Path];
            record.Watchers = Array.FindAll(record.Watchers, other => other != watcher);
            if (record.Watchers.Length == 0)
                records.Remove(watcher.Path);
        }
    }

    /// <summary>Sends the changed records to their watchers. Completes when those of <paramref name="sender"/> have them.</summary>
    public Task Refresh(Changes changes, Session? sender = null)
    {
        List<WatchedRecord> changed;
        lock (records)
            changed = changes.IsEverything ? [.. records.Values] : [.. changes.Paths.Select(records.GetValueOrDefault).OfType<WatchedRecord>()];

        List<Task> awaited = [];
        foreach (WatchedRecord record in changed)
        {
            Task read = record.Refresh();
            if (Array.Exists(record.Watchers, watcher => watcher.Session == sender))
                awaited.Add(read);
        }

        return Task.WhenAll(awaited);
    }
}
