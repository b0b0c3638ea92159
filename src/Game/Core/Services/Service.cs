namespace Game.Core;

/// <summary>
/// The logic of a feature, without its screens. Dependencies are constructor arguments. Its flows and listeners end
/// with the game.
/// </summary>
public abstract class Service : Owner, IService
{
    /// <summary>A service that does nothing.</summary>
    public static IService Null { get; } = new NullService();

    /// <summary>Services keep running while a battle is paused.</summary>
    public override TimeKind Time => TimeKind.Real;

    public virtual void OnStart()
    {
    }

    public virtual void OnInit()
    {
    }

    public virtual void OnDispose() => EndFlows();

    public virtual void OnUpdate()
    {
    }

    public virtual void OnApplicationPause(bool pause)
    {
    }

    protected static void Listen(EventKey key, Action handler) => Messenger.AddListener(key, handler);

    protected static void Listen<T>(EventKey<T> key, Action<T> handler) => Messenger.AddListener(key, handler);

    protected static void Listen<T1, T2>(EventKey<T1, T2> key, Action<T1, T2> handler) => Messenger.AddListener(key, handler);

    protected static void Listen<T1, T2, T3>(EventKey<T1, T2, T3> key, Action<T1, T2, T3> handler) =>
        Messenger.AddListener(key, handler);

    protected static void Listen<T1, T2, T3, T4>(EventKey<T1, T2, T3, T4> key, Action<T1, T2, T3, T4> handler) =>
        Messenger.AddListener(key, handler);

    private sealed class NullService : Service;
}
