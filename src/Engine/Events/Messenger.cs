/*
 * Sends events to the listeners that the current host keeps in two tables, ordinary and permanent,
 * both keyed by the event number. AddListener and RemoveListener pick a table by their flag, and
 * each Broadcast overload runs an EventWalk that goes through the ordinary listeners before the
 * permanent ones. A failure in a handler is caught and passed to Report, while a signature
 * mismatch found by the walk reaches the sender. The overloads repeat one pattern for zero to four
 * arguments.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Thrown when a listener's signature differs from those that the event already has.</summary>
public sealed class ListenerException(string message) : Exception(message);

/// <summary>Thrown when an event is sent with other arguments than its listeners expect.</summary>
public sealed class BroadcastException(string message) : Exception(message);

/// <summary>
/// The event bus. A broadcast calls all listeners synchronously, in the order of adding; an exception in one is logged and does not
/// stop the others. Behaviours and services should use their own <c>Listen</c>, which unsubscribes automatically; a listener added
/// here must be removed by the caller.
/// </summary>
public static class Messenger
{
    /// <summary>The number of listeners of each event, for leak checks.</summary>
    public static IEnumerable<(string Event, int Listeners)> Listeners =>
        Host.Current.Events.Listeners.Concat(Host.Current.PermanentEvents.Listeners);

    /// <summary>Writes the listeners of all events to the log.</summary>
    public static void PrintEventTable()
    {
        Logger.Log("\t\t\t=== MESSENGER PrintEventTable ===");
        foreach ((string name, int listeners) in Host.Current.Events.Listeners)
            Logger.Log($"\t\t\t{name}\t\t{listeners}");
        Logger.Log("\n");
    }

    /// <summary>Removes all listeners. Permanent ones, which are called last, are only removed on request.</summary>
    public static void Cleanup(bool includePermanent)
    {
        // Clearing empties the channels in place, so a broadcast that is running skips the
        // ordinary listeners it has not reached yet.
        Host.Current.Events.Clear();

        if (includePermanent)
            Host.Current.PermanentEvents.Clear();
    }

    /// <summary>
    /// Equal handlers are not merged: one added twice is called twice and needs two removals.
    /// </summary>
    public static void AddListener(EventKey key, Action handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    /// <summary>
    /// The flag must match the one used for adding; otherwise the other table is searched and the
    /// listener stays subscribed.
    /// </summary>
    public static void RemoveListener(EventKey key, Action handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast(EventKey key)
    {
        // The walk is created outside the try, so a BroadcastException for a wrong signature goes
        // to the sender before any handler runs.
        foreach (Delegate handler in new EventWalk(key.Number, key.Name, typeof(Action)))
        {
            try
            {
                // Unsafe.As skips the runtime type check. It relies on EventTable.Find, which
                // returns a channel only if its delegate type is exactly the one given to the
                // walk.
                Unsafe.As<Action>(handler)();
            }
            catch (Exception error)
            {
                Report(handler, key.Name, error);
            }
        }
    }

    /// <summary>
    /// The number alone selects the channel, so keys with different type arguments can clash: while
    /// number 7 has a listener taking an int, adding one that takes a string to the same table
    /// throws ListenerException. Once the last listener is gone, the new signature is accepted.
    /// </summary>
    public static void AddListener<T>(EventKey<T> key, Action<T> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T>(EventKey<T> key, Action<T> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T>(EventKey<T> key, T first)
    {
        // A handler may send the same event again from here; gaps left by removals are closed when
        // the outermost broadcast on the channel ends.
        foreach (Delegate handler in new EventWalk(key.Number, key.Name, typeof(Action<T>)))
        {
            try
            {
                Unsafe.As<Action<T>>(handler)(first);
            }
            catch (Exception error)
            {
                Report(handler, key.Name, error);
            }
        }
    }

    public static void AddListener<T1, T2>(EventKey<T1, T2> key, Action<T1, T2> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T1, T2>(EventKey<T1, T2> key, Action<T1, T2> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T1, T2>(EventKey<T1, T2> key, T1 first, T2 second)
    {
        foreach (Delegate handler in new EventWalk(key.Number, key.Name, typeof(Action<T1, T2>)))
        {
            try
            {
                // Listeners get the same arguments in turn, so an object changed by one is seen
                // changed by the next.
                Unsafe.As<Action<T1, T2>>(handler)(first, second);
            }
            catch (Exception error)
            {
                Report(handler, key.Name, error);
            }
        }
    }

    public static void AddListener<T1, T2, T3>(EventKey<T1, T2, T3> key, Action<T1, T2, T3> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T1, T2, T3>(EventKey<T1, T2, T3> key, Action<T1, T2, T3> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T1, T2, T3>(EventKey<T1, T2, T3> key, T1 first, T2 second, T3 third)
    {
        foreach (Delegate handler in new EventWalk(key.Number, key.Name, typeof(Action<T1, T2, T3>)))
        {
            try
            {
                Unsafe.As<Action<T1, T2, T3>>(handler)(first, second, third);
            }
            catch (Exception error)
            {
                // Catching inside the loop lets the walk go on to the next handler.
                Report(handler, key.Name, error);
            }
        }
    }

    public static void AddListener<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, Action<T1, T2, T3, T4> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, Action<T1, T2, T3, T4> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, T1 first, T2 second, T3 third, T4 fourth)
    {
        // The type given here and the one in the cast below must stay identical, as nothing else
        // checks the cast.
        foreach (Delegate handler in new EventWalk(key.Number, key.Name, typeof(Action<T1, T2, T3, T4>)))
        {
            try
            {
                Unsafe.As<Action<T1, T2, T3, T4>>(handler)(first, second, third, fourth);
            }
            catch (Exception error)
            {
                Report(handler, key.Name, error);
            }
        }
    }

    /// <summary>
    /// Host.Current is read on each call, so a listener has to be removed while the host it was
    /// added under is current.
    /// </summary>
    private static EventTable Table(bool permanent) => permanent ? Host.Current.PermanentEvents : Host.Current.Events;

    /// <summary>
    /// The log names the type of the handler's target, or the method when there is no target, as
    /// with a static method.
    /// </summary>
    private static void Report(Delegate handler, string name, Exception error) =>
        Logger.LogError($"{handler.Target?.GetType().Name ?? handler.Method.Name} on {name}", error);
}

public sealed partial class Host
{
    /// <summary>
    /// Each host owns its pair of tables, so a broadcast does not reach listeners that were added
    /// under another host.
    /// </summary>
    internal EventTable Events { get; } = new();
    internal EventTable PermanentEvents { get; } = new();
}
