namespace Engine;

/// <summary>Static access to the scenes. One scene is active at a time. Some objects survive scene changes.</summary>
public static class Scenes
{
    private static SceneKeeper Keeper => Host.Current.Scenes;

    /// <summary>The root of the current scene.</summary>
    public static SceneObject Current => Keeper.Current;

    /// <summary>The root of all objects that survive scene changes.</summary>
    public static SceneObject Lasting => Keeper.Lasting;

    public static string ActiveName => Keeper.Current.Name;

    /// <summary>Keeps an object alive across scene changes.</summary>
    public static void Keep(SceneObject one)
    {
        if (!one.IsBelow(Lasting))
            one.SetParent(Lasting, keepsWorldPlace: true);
    }

    /// <summary>Raised after the old scene is destroyed and before the new one is built.</summary>
    public static event Action Changing
    {
        add => Keeper.Changing += value;
        remove => Keeper.Changing -= value;
    }

    /// <summary>Registers a scene. Each preparation runs in a frame of its own while the scene loads.</summary>
    public static void Add(string name, Action<SceneObject> build, params Action[] preparations) => Keeper.Add(name, build, preparations);

    /// <summary>
    /// Starts loading a scene; the old one runs until <see cref="SceneLoad.Activate"/>. No callback runs inside this call.
    /// </summary>
    public static SceneLoad Load(string name) => Keeper.Load(name);

    /// <summary>Loads and shows a scene between two frames.</summary>
    public static SceneLoad Open(string name)
    {
        SceneLoad load = Load(name);
        load.Activate();
        return load;
    }

    /// <summary>
    /// The first active object or component of a class or interface, in the scene or among the objects that survive
    /// it.
    /// </summary>
    public static T? Find<T>() where T : class => Current.FindBelow<T>() ?? Lasting.FindBelow<T>();
}
