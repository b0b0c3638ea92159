namespace Engine;

/// <summary>A listener of another form than the ones that its event already has.</summary>
public sealed class ListenerException(string message) : Exception(message);

/// <summary>An event sent in another form than its listeners have.</summary>
public sealed class BroadcastException(string message) : Exception(message);

/// <summary>
/// Carries events between features that do not know each other. A broadcast calls all listeners at once, in the order
/// of adding; one that fails is logged and stops nobody else. Behaviours and services use their own <c>Listen</c>,
/// which ends with them; whoever adds a listener here removes it as well.
/// </summary>
public static class Messenger
{
    /// <summary>How many listen to what, for those who look for forgotten ones.</summary>
    public static IEnumerable<(string Event, int Listeners)> Listeners =>
        Host.Current.Events.Listeners.Concat(Host.Current.PermanentEvents.Listeners);

    /// <summary>Forgets all listeners; the permanent ones only when asked to.</summary>
    public static void Cleanup(bool includePermanent)
    {
        Host.Current.Events.Clear();

        if (includePermanent)
            Host.Current.PermanentEvents.Clear();
    }

    private static EventTable Table(bool permanent) => permanent ? Host.Current.PermanentEvents : Host.Current.Events;

    public static void AddListener(EventKey key, Action handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener(EventKey key, Action handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast(EventKey key) =>
        Send<Action, Call>(key.Number, key.Name, new());

    public static void AddListener<T>(EventKey<T> key, Action<T> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T>(EventKey<T> key, Action<T> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T>(EventKey<T> key, T first) =>
        Send<Action<T>, Call<T>>(key.Number, key.Name, new(first));

    public static void AddListener<T1, T2>(EventKey<T1, T2> key, Action<T1, T2> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T1, T2>(EventKey<T1, T2> key, Action<T1, T2> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T1, T2>(EventKey<T1, T2> key, T1 first, T2 second) =>
        Send<Action<T1, T2>, Call<T1, T2>>(key.Number, key.Name, new(first, second));

    public static void AddListener<T1, T2, T3>(EventKey<T1, T2, T3> key, Action<T1, T2, T3> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T1, T2, T3>(EventKey<T1, T2, T3> key, Action<T1, T2, T3> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T1, T2, T3>(EventKey<T1, T2, T3> key, T1 first, T2 second, T3 third) =>
        Send<Action<T1, T2, T3>, Call<T1, T2, T3>>(key.Number, key.Name, new(first, second, third));

    public static void AddListener<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, Action<T1, T2, T3, T4> handler, bool permanent = false) =>
        Table(permanent).Add(key.Number, key.Name, handler);

    public static void RemoveListener<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, Action<T1, T2, T3, T4> handler, bool permanent = false) =>
        Table(permanent).Remove(key.Number, key.Name, handler);

    public static void Broadcast<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, T1 first, T2 second, T3 third, T4 fourth) =>
        Send<Action<T1, T2, T3, T4>, Call<T1, T2, T3, T4>>(key.Number, key.Name, new(first, second, third, fourth));

    private static void Send<THandler, TCall>(int number, string name, in TCall call)
        where THandler : Delegate
        where TCall : struct, IEventCall<THandler>
    {
        Host host = Host.Current;
        host.Events.Broadcast<THandler, TCall>(number, name, call);
        host.PermanentEvents.Broadcast<THandler, TCall>(number, name, call);
    }

    private readonly struct Call : IEventCall<Action>
    {
        public void Invoke(Action handler) => handler();
    }

    private readonly struct Call<T>(T first) : IEventCall<Action<T>>
    {
        public void Invoke(Action<T> handler) => handler(first);
    }

    private readonly struct Call<T1, T2>(T1 first, T2 second) : IEventCall<Action<T1, T2>>
    {
        public void Invoke(Action<T1, T2> handler) => handler(first, second);
    }

    private readonly struct Call<T1, T2, T3>(T1 first, T2 second, T3 third) : IEventCall<Action<T1, T2, T3>>
    {
        public void Invoke(Action<T1, T2, T3> handler) => handler(first, second, third);
    }

    private readonly struct Call<T1, T2, T3, T4>(T1 first, T2 second, T3 third, T4 fourth) : IEventCall<Action<T1, T2, T3, T4>>
    {
        public void Invoke(Action<T1, T2, T3, T4> handler) => handler(first, second, third, fourth);
    }
}

public sealed partial class Host
{
    internal EventTable Events { get; } = new();
    internal EventTable PermanentEvents { get; } = new();
}
