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

    private readonly Dictionary<int, List<Action<object?, IEventArgs?>>> handlers = [];
    private readonly ConcurrentQueue<(object? Sender, IEventArgs Event)> queue = new();

    public int EventHandlerCount => handlers.Count;
    public int EventCount => queue.Count;

    /// <summary>Whether the event class has a listener.</summary>
    public bool Check<T>() where T : IEventArgs => handlers.ContainsKey(EventId.Of<T>());

    public void Subscribe<T>(Action<object?, IEventArgs?> handler) where T : IEventArgs
    {
        int id = EventId.Of<T>();

        // Lists are replaced instead of changed, so a running dispatch keeps its own list.
        handlers[id] = handlers.TryGetValue(id, out var old) ? [.. old, handler] : [handler];
    }

    public void Unsubscribe<T>(Action<object?, IEventArgs?> handler) where T : IEventArgs
    {
        int id = EventId.Of<T>();

        if (!handlers.TryGetValue(id, out var old) || old.LastIndexOf(handler) is var index && index < 0)
            return;

        if (old.Count == 1)
            handlers.Remove(id);
        else
            handlers[id] = [.. old[..index], .. old[(index + 1)..]];
    }

    /// <summary>Queues the event for the next tick, after those queued before.</summary>
    public void Fire(object? sender, IEventArgs e)
    {
        if (e == null)
            throw new ArgumentNullException(nameof(e), "Event is invalid.");

        queue.Enqueue((sender, e));
    }

    public void FireNow(object? sender, IEventArgs? e)
    {
        if (e == null)
            Logger.Error("Event is invalid.");
        else
            Dispatch(e.Id, sender, e);
    }

    /// <summary>Notifies listeners at once without an event object.</summary>
    public void FireNow<T>(object? sender) where T : IEventArgs => Dispatch(EventId.Of<T>(), sender, null);

    public void OnClose() => queue.Clear();

    public override void OnUpdate()
    {
        for (int i = 0; i < MaxEventsPerTick; i++)
        {
            if (!queue.TryDequeue(out var next))
                return;

            Dispatch(next.Event.Id, next.Sender, next.Event);
        }

        if (queue.TryPeek(out var waiting))
            Logger.Warn($"[EventMgr] {MaxEventsPerTick} events in one tick, the rest waits for the next; the first of it: {waiting.Event.GetType().Name}");
    }

    private void Dispatch(int id, object? sender, IEventArgs? e)
    {
        if (!handlers.TryGetValue(id, out var called))
            return;

        foreach (Action<object?, IEventArgs?> handler in called)
        {
            try
            {
                handler(sender, e);
            }
            catch (Exception error)
            {
                Logger.Error($"{handler.Target?.GetType().Name} on {e?.GetType().Name}", error);
            }
        }
    }
}
