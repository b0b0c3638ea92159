namespace Game.Core;

public static class HostExtensions
{
    extension(Host host)
    {
        /// <summary>Returns the host's instance of a class. Creates it on first use.</summary>
        public T GetOrAdd<T>() where T : class => host.Find<T>() ?? host.Add<T>();
    }
}
