namespace Engine;

public abstract partial class Behaviour
{
    /// <summary>
    /// Subscribes to an event until this is disabled or, when called before it was enabled, until it is destroyed. The listener is
    /// removed automatically.
    /// </summary>
    protected void Listen(EventKey key, Action handler)
    {
        Messenger.AddListener(key, handler);
        Undo(() => Messenger.RemoveListener(key, handler));
    }

    /// <inheritdoc cref="Listen(EventKey, Action)"/>
    protected void Listen<T>(EventKey<T> key, Action<T> handler)
    {
        Messenger.AddListener(key, handler);
        Undo(() => Messenger.RemoveListener(key, handler));
    }

    /// <inheritdoc cref="Listen(EventKey, Action)"/>
    protected void Listen<T1, T2>(EventKey<T1, T2> key, Action<T1, T2> handler)
    {
        Messenger.AddListener(key, handler);
        Undo(() => Messenger.RemoveListener(key, handler));
    }

    /// <inheritdoc cref="Listen(EventKey, Action)"/>
    protected void Listen<T1, T2, T3>(EventKey<T1, T2, T3> key, Action<T1, T2, T3> handler)
    {
        Messenger.AddListener(key, handler);
        Undo(() => Messenger.RemoveListener(key, handler));
    }

    /// <inheritdoc cref="Listen(EventKey, Action)"/>
    protected void Listen<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, Action<T1, T2, T3, T4> handler)
    {
        Messenger.AddListener(key, handler);
        Undo(() => Messenger.RemoveListener(key, handler));
    }
}
