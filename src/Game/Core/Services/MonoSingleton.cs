namespace Game.Core;

/// <summary>
/// A component that exists once in the scene. The first access finds it, or creates it if its class has a default constructor.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    /// <summary>Null once the game quits, and while there is none of a class that only its template can make.</summary>
    public static T? Instance => Host.Current.IsQuitting ? null : Host.Current.GetOrAdd<Keeper>().Find();

    /// <summary>Where a new one is hung.</summary>
    protected virtual SceneObject Home => Scenes.Current;

    private sealed class Keeper(Host host)
    {
        private T? instance;

        public T? Find()
        {
            if (instance is not { IsAlive: true })
                instance = Scenes.Find<T>() ?? Make();

            return instance;
        }

        private T? Make()
        {
            if (typeof(T).IsAbstract)
                return null;

            T made = host.Create<T>();
            made.Home.Add(new SceneObject(typeof(T).FullName!)).Add(made);
            return made;
        }
    }
}

/// <summary>The same, outliving scene changes. A second one that a later scene brings along gives way to the first.</summary>
public abstract class LiveSingleton<T> : MonoSingleton<T> where T : LiveSingleton<T>
{
    protected override SceneObject Home => Scenes.Lasting;

    protected override void OnStarted()
    {
        if (Instance == this)
            Scenes.Keep(Object);
        else
            Object.Destroy();
    }
}
