namespace Engine;

/// <summary>What a broadcast does with each listener. A struct for each number of arguments keeps it free of garbage.</summary>
internal interface IEventCall<in THandler>
{
    void Invoke(THandler handler);
}

/// <summary>The listeners of one event, in the order of adding.</summary>
internal abstract class EventChannel(string name)
{
    public string Name => name;
    public abstract int Count { get; }
    public abstract void Clear();
}

internal sealed class EventChannel<THandler>(string name) : EventChannel(name) where THandler : Delegate
{
    private readonly List<THandler?> handlers = [];
    private int broadcasts;
    private int removed;

    public override int Count => handlers.Count - removed;

    public void Add(THandler handler) => handlers.Add(handler);

    /// <summary>Takes out the newest of the equal handlers.</summary>
    public bool Remove(THandler handler)
    {
        int index = handlers.LastIndexOf(handler);

        if (index < 0)
            return false;

        // A running broadcast walks by index: it skips the gap, and the last one to end closes it.
        handlers[index] = null;
        removed++;
        CloseGaps();
        return true;
    }

    public override void Clear()
    {
        for (int i = 0; i < handlers.Count; i++)
            handlers[i] = null;

        removed = handlers.Count;
        CloseGaps();
    }

    public void Broadcast<TCall>(in TCall call) where TCall : struct, IEventCall<THandler>
    {
        broadcasts++;

        // Who is added meanwhile waits for the next broadcast.
        for (int i = 0, count = handlers.Count; i < count; i++)
        {
            if (handlers[i] is not { } handler)
                continue;

            try
            {
                call.Invoke(handler);
            }
            catch (Exception error)
            {
                Logger.Error($"{handler.Target?.GetType().Name ?? handler.Method.Name} on {Name}", error);
            }
        }

        broadcasts--;
        CloseGaps();
    }

    private void CloseGaps()
    {
        if (removed == 0 || broadcasts > 0)
            return;

        handlers.RemoveAll(static handler => handler == null);
        removed = 0;
    }
}
