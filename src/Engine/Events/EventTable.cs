namespace Engine;

/// <summary>The listeners of all events by number.</summary>
internal sealed class EventTable
{
    private readonly Dictionary<int, EventChannel> channels = [];

    public IEnumerable<(string Event, int Listeners)> Listeners =>
        from channel in channels.Values where channel.Count > 0 select (channel.Name, channel.Count);

    public void Add<THandler>(int number, string name, THandler handler) where THandler : Delegate
    {
        // An event whose last listener has left may be heard in another form from then on.
        if (!channels.TryGetValue(number, out EventChannel? channel) || (channel is not EventChannel<THandler> && channel.Count == 0))
            channels[number] = channel = new EventChannel<THandler>(name);

        if (channel is not EventChannel<THandler> fitting)
            throw new ListenerException($"Attempting to add listener with inconsistent signature for event type {name}. "
                + $"Current listeners have type {HandlerOf(channel)} and listener being added has type {typeof(THandler).Name}");

        fitting.Add(handler);
    }

    public void Remove<THandler>(int number, string name, THandler handler) where THandler : Delegate
    {
        if (!channels.TryGetValue(number, out EventChannel? channel) || channel.Count == 0)
            Logger.Warn($"Attempting to remove listener for type \"{name}\" but Messenger doesn't know about this event type.");
        else if (channel is not EventChannel<THandler> fitting)
            Logger.Warn($"Attempting to remove listener with inconsistent signature for event type {name}. "
                + $"Current listeners have type {HandlerOf(channel)} and listener being removed has type {typeof(THandler).Name}");
        else
            fitting.Remove(handler);
    }

    public void Broadcast<THandler, TCall>(int number, string name, in TCall call)
        where THandler : Delegate
        where TCall : struct, IEventCall<THandler>
    {
        if (!channels.TryGetValue(number, out EventChannel? channel))
            return;

        if (channel is EventChannel<THandler> fitting)
            fitting.Broadcast(call);
        else if (channel.Count > 0)
            throw new BroadcastException($"Broadcasting message \"{name}\" but listeners have a different signature than the broadcaster.");
    }

    public void Clear()
    {
        // The channels stay: one of them may be in the middle of a broadcast.
        foreach (EventChannel channel in channels.Values)
            channel.Clear();
    }

    private static string HandlerOf(EventChannel channel) => channel.GetType().GenericTypeArguments[0].Name;
}
