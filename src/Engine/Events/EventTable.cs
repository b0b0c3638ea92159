namespace Engine;

/// <summary>The listeners of all events by number.</summary>
internal sealed class EventTable
{
    private readonly Dictionary<int, EventChannel> channels = [];

    public IEnumerable<(string Event, int Listeners)> Listeners =>
        from channel in channels.Values where channel.Count > 0 select (channel.Name, channel.Count);

    public void Add(int number, string name, Delegate handler)
    {
        Type form = handler.GetType();

        // An event without listeners may get listeners with another signature.
        if (!channels.TryGetValue(number, out EventChannel? channel) || (channel.Form != form && channel.Count == 0))
            channels[number] = channel = new EventChannel(name, form);

        if (channel.Form != form)
            throw new ListenerException($"Attempting to add listener with inconsistent signature for event type {name}. "
                + $"Current listeners have type {channel.Form.Name} and listener being added has type {form.Name}");

        channel.Add(handler);
    }

    public void Remove(int number, string name, Delegate handler)
    {
        if (!channels.TryGetValue(number, out EventChannel? channel) || channel.Count == 0)
            Logger.LogWarning($"Attempting to remove listener for type \"{name}\" but Messenger doesn't know about this event type.");
        else if (channel.Form != handler.GetType())
            Logger.LogWarning($"Attempting to remove listener with inconsistent signature for event type {name}. "
                + $"Current listeners have type {channel.Form.Name} and listener being removed has type {handler.GetType().Name}");
        else
            channel.Remove(handler);
    }

    /// <summary>The listeners of an event with this signature; null when there are none.</summary>
    public EventChannel? Find(int number, string name, Type form)
    {
        if (!channels.TryGetValue(number, out EventChannel? channel) || channel.Count == 0)
            return null;

        return channel.Form == form
            ? channel
            : throw new BroadcastException($"Broadcasting message \"{name}\" but listeners have a different signature than the broadcaster.");
    }

    public void Clear()
    {
        // The channels are kept, as one of them may be in the middle of a broadcast.
        foreach (EventChannel channel in channels.Values)
            channel.Clear();
    }
}
