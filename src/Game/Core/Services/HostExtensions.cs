namespace Game.Core;

public static class HostExtensions
{
    extension(Host host)
    {
        /// <summary>What exists once and is made when first asked for.</summary>
        public T GetOrAdd<T>() where T : class => host.Find<T>() ?? host.Add<T>();
    }
}
