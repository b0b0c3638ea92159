namespace Game.Core;

/// <summary>
/// Initialises, starts, updates and disposes all services in the order of registration. A service that throws is
/// logged and does not affect the others.
/// </summary>
public sealed class Architecture : IDisposable
{
    private readonly Host host;
    private readonly List<IService> services = [];

    /// <summary>Those that do something in each frame, which are few.</summary>
    private readonly List<IService> updated = [];

    public Architecture(Host host)
    {
        this.host = host;
        host.Add(FramePhase.Tick, nameof(Architecture), _ => Tick());
        host.Paused += pause => CallAll(services, service => service.OnApplicationPause(pause));
    }

    /// <summary>Raised when all services have started. Saves of older versions are upgraded here.</summary>
    public event Action? Started;

    public bool IsStarted { get; private set; }

    public IReadOnlyList<IService> Services => services;

    /// <summary>Finds a service by its exact class. Returns null when it is not registered.</summary>
    public static T? Get<T>() where T : class, IService => Host.Current.Find<T>();

    public static bool ContainsService<T>() where T : class, IService => Get<T>() != null;

    /// <summary>Creates and initialises a service. Its constructor receives services registered before.</summary>
    public void Register<T>() where T : class, IService
    {
        if (!IsNew<T>())
            return;

        T service = host.Add<T>();
        Logger.Log($"Add service {{{typeof(T).FullName}}}");
        Keep(service);
    }

    /// <summary>Initialises and registers an existing service.</summary>
    public void Register<T>(T service) where T : class, IService
    {
        if (IsNew<T>())
            Keep(host.Add(service));
    }

    public void StartServices()
    {
        if (IsStarted)
            return;

        CallAll(services, service => service.OnStart());
        IsStarted = true;

        Listeners.Call(Started);
    }

    public void Dispose() => CallAll(services, service => service.OnDispose());

    private bool IsNew<T>() where T : class, IService
    {
        if (host.Find<T>() == null)
            return true;

        Logger.LogError($"Service {{{typeof(T).FullName}}} already exist in this architect");
        return false;
    }

    private void Keep(IService service)
    {
        services.Add(service);
        if (service.GetType().GetMethod(nameof(IService.OnUpdate))?.DeclaringType != typeof(Service))
            updated.Add(service);
        Guard(service, static one => one.OnInit());
    }

    private void Tick()
    {
        if (IsStarted)
            CallAll(updated, static service => service.OnUpdate());
    }

    private static void CallAll(List<IService> services, Action<IService> call)
    {
        for (int i = 0; i < services.Count; i++)
            Guard(services[i], call);
    }

    private static void Guard(IService service, Action<IService> call)
    {
        try
        {
            call(service);
        }
        catch (Exception error)
        {
            Logger.LogError(service.GetType().Name, error);
        }
    }
}
