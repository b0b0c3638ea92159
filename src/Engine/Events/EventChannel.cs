namespace Engine;

/// <summary>The listeners of one event in the order of subscription. All have the same signature.</summary>
internal sealed class EventChannel(string name, Type form)
{
    private readonly List<Delegate?> handlers = [];
    private int broadcasts;
    private int removed;

    public string Name => name;

    public Type Form => form;

    public int Count => handlers.Count - removed;

    public void Add(Delegate handler) => handlers.Add(handler);

    /// <summary>Removes the newest of several equal handlers.</summary>
    public void Remove(Delegate handler)
    {
        int index = handlers.LastIndexOf(handler);

        if (index < 0)
            return;

        // A running broadcast iterates by index and skips the gap. The outermost one removes gaps at its end.
        handlers[index] = null;
        removed++;
        CloseGaps();
    }

    public void Clear()
    {
        for (int i = 0; i < handlers.Count; i++)
            handlers[i] = null;

        removed = handlers.Count;
        CloseGaps();
    }

    /// <summary>Returns the number of listeners to call; their indexes stay valid until <see cref="EndBroadcast"/>.</summary>
    public int BeginBroadcast()
    {
        broadcasts++;
        return handlers.Count;
    }

    /// <summary>Null for a listener that was removed during the broadcast.</summary>
    public Delegate? At(int index) => handlers[index];

    public void EndBroadcast()
    {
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
