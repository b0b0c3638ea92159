using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Engine;

public sealed partial class Host
{
    private readonly Dictionary<Type, object> services = [];
    private readonly List<object> order = [];

    /// <summary>All services in the order of registration.</summary>
    public IReadOnlyList<object> Services => order;

    /// <summary>Creates and registers a service; its constructor parameters are resolved from those registered before.</summary>
    public T Add<T>() where T : class => Add(Create<T>());

    /// <summary>Registers an instance under the given type, which may be an interface.</summary>
    public T Add<T>(T service) where T : class
    {
        if (!services.TryAdd(typeof(T), service))
            throw new InvalidOperationException($"{typeof(T).Name} was added twice.");

        if (!order.Contains(service))
            order.Add(service);

        return service;
    }

    /// <summary>Finds a service by exactly the type under which it was registered.</summary>
    public T Get<T>() where T : class =>
        Find<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} was not added to the host.");

    public T? Find<T>() where T : class => (T?)services.GetValueOrDefault(typeof(T));

    /// <summary>
    /// Creates an object without registering it. Constructor parameters receive the given values if their types
    /// match, and services otherwise.
    /// </summary>
    public T Create<T>(params object[] given) where T : class => (T)Create(typeof(T), given);

    public object Create(Type type, params object[] given)
    {
        ConstructorInfo constructor = type.GetConstructors().MaxBy(one => one.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.Name} has no public constructor.");

        object?[] arguments = Array.ConvertAll(constructor.GetParameters(), parameter =>
            given.FirstOrDefault(parameter.ParameterType.IsInstanceOfType)
            ?? services.GetValueOrDefault(parameter.ParameterType)
            ?? (parameter.ParameterType == typeof(Host) ? this : null)
            ?? (parameter.HasDefaultValue ? parameter.DefaultValue : null)
            ?? throw new InvalidOperationException($"{type.Name} needs {parameter.ParameterType.Name}, which was not added to the host."));

        try
        {
            return constructor.Invoke(arguments);
        }
        catch (TargetInvocationException error) when (error.InnerException != null)
        {
            ExceptionDispatchInfo.Throw(error.InnerException);
            throw;
        }
    }

    private void DisposeServices()
    {
        for (int i = order.Count - 1; i >= 0; i--)
        {
            if (order[i] is IDisposable service)
                Log.Guard(service.GetType().Name, service.Dispose);
        }

        order.Clear();
        services.Clear();
    }
}
