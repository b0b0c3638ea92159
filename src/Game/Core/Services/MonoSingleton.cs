namespace Game.Core;

/// <summary>
/// A component with one instance in the scene. The first access finds the instance, or creates it if the class has
/// a default constructor.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>
{
    /// <summary>Null while the game quits, or when the instance does not exist and cannot be created.</summary>
    public static T? Instance => Host.Current.IsQuitting ? null : Host.Current.GetOrAdd<Keeper>().Find();

    /// <summary>The parent of a new instance.</summary>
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

/// <summary>A singleton that survives scene changes. Further instances in later scenes destroy themselves.</summary>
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
