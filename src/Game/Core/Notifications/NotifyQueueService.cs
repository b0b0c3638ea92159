namespace Game.Core;

/// <summary>
/// Keeps what features want to show on the home screen, also through battles and scene changes. The menu loop takes out
/// one item at a time.
/// </summary>
public sealed class NotifyQueueService : Service
{
    private readonly List<INotifyQueue> queue = [];
    private int nextId;

    public int Count => queue.Count;

    public void EnQueue(INotifyQueue data)
    {
        if (data.IsShowOnly)
            queue.RemoveAll(waiting => waiting.Type == data.Type);

        queue.Add(data);
    }

    /// <summary>Takes out the oldest item.</summary>
    public INotifyQueue? Next()
    {
        if (queue.Count == 0)
            return null;

        INotifyQueue next = queue[0];
        queue.RemoveAt(0);
        return next;
    }

    /// <summary>Shows the oldest item, if there is one, until the player is done with it.</summary>
    public Task Update() => Next()?.Notify() ?? Task.CompletedTask;

    /// <summary>Shows an item past the queue.</summary>
    public static Task FireNow(INotifyQueue data) => data.Notify();

    internal int NextId() => nextId++;
}
