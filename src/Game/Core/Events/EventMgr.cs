using System.Collections.Concurrent;

namespace Game.Core;

/// <summary>
/// A bus for event objects, delivered at once or on the next tick. Only <see cref="Fire"/> is thread-safe. For game
/// events, use <see cref="Messenger"/>.
/// </summary>
public sealed class EventMgr : Service
{
    /// <summary>More events than this in one tick mean that handlers keep triggering each other.</summary>
    private const int MaxEventsPerTick = 1000;

    private readonly Dictionary<int, List<Action<object?, IEventArgs?>>> eventHandlers = [];
    private readonly ConcurrentQueue<(object? Sender, IEventArgs EventArgs)> events = new();

    public int EventHandlerCount => eventHandlers.Count;
    public int EventCount => events.Count;

    /// <summary>Whether the event class has a listener.</summary>
    public bool Check<T>() where T : IEventArgs => eventHandlers.ContainsKey(EventId.Of<T>());

    public void Subscribe<T>(Action<object?, IEventArgs?> handler) where T : IEventArgs
    {
        int id = EventId.Of<T>();

        // Lists are replaced instead of changed, so a running dispatch keeps its own list.
        eventHandlers[id] = eventHandlers.TryGetValue(id, out var old) ? [.. old, handler] : [handler];
    }

    public void Unsubscribe<T>(Action<object?, IEventArgs?> handler) where T : IEventArgs
    {
        int id = EventId.Of<T>();

        if (!eventHandlers.TryGetValue(id, out var old) || old.LastIndexOf(handler) is var index && index < 0)
            return;

        if (old.Count == 1)
            eventHandlers.Remove(id);
        else
            eventHandlers[id] = [.. old[..index], .. old[(index + 1)..]];
    }

    /// <summary>Queues the event for the next tick, after those queued before.</summary>
    public void Fire(object? sender, IEventArgs e)
    {
        if (e == null)
            throw new ArgumentNullException(nameof(e), "Event is invalid.");

        events.Enqueue((sender, e));
    }

    public void FireNow(object? sender, IEventArgs? e)
    {
        if (e == null)
            Logger.LogError("Event is invalid.");
        else
            Dispatch(e.Id, sender, e);
    }

    /// <summary>Notifies listeners at once without an event object.</summary>
    public void FireNow<T>(object? sender) where T : IEventArgs => Dispatch(EventId.Of<T>(), sender, null);

    public void OnClose() => events.Clear();

    public override void OnUpdate()
    {
        for (int i = 0; i < MaxEventsPerTick; i++)
        {
            if (!events.TryDequeue(out var next))
                return;

            Dispatch(next.EventArgs.Id, next.Sender, next.EventArgs);
        }

        if (events.TryPeek(out var waiting))
            Logger.LogWarning($"[EventMgr] {MaxEventsPerTick} events in one tick, the rest waits for the next; the first of it: {waiting.EventArgs.GetType().Name}");
    }

    private void Dispatch(int id, object? sender, IEventArgs? e)
    {
        if (!eventHandlers.TryGetValue(id, out var called))
            return;

        foreach (Action<object?, IEventArgs?> handler in called)
        {
            try
            {
                handler(sender, e);
            }
            catch (Exception error)
            {
                Logger.LogError($"{handler.Target?.GetType().Name} on {e?.GetType().Name}", error);
            }
        }
    }
}
