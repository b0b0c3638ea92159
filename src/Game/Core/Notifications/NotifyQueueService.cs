namespace Game.Core;

/// <summary>
/// Queues notices for the home screen across battles and scene changes. The home screen takes them out one at a
/// time.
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

    /// <summary>Removes and returns the oldest notice.</summary>
    public INotifyQueue? Next()
    {
        if (queue.Count == 0)
            return null;

        INotifyQueue next = queue[0];
        queue.RemoveAt(0);
        return next;
    }

    /// <summary>Shows the oldest notice, if any, until the player has closed it.</summary>
    public Task Update() => Next()?.Notify() ?? Task.CompletedTask;

    /// <summary>Shows a notice at once, without queueing it.</summary>
    public static Task FireNow(INotifyQueue data) => data.Notify();

    internal int NextId() => nextId++;
}
