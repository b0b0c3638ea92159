namespace Engine;

/// <summary>The door to the scenes: one is played at a time, and some objects outlive them all.</summary>
public static class Scenes
{
    private static SceneKeeper Keeper => Host.Current.Scenes;

    /// <summary>The root of the scene that is played.</summary>
    public static SceneObject Current => Keeper.Current;

    /// <summary>The root of all that survives scene changes.</summary>
    public static SceneObject Lasting => Keeper.Lasting;

    public static string ActiveName => Keeper.Current.Name;

    /// <summary>Lets something outlive the scene in which it stands.</summary>
    public static void Keep(SceneObject one)
    {
        if (!one.IsBelow(Lasting))
            one.SetParent(Lasting, keepsWorldPlace: true);
    }

    /// <summary>The old scene has gone, the new one is not built yet: the moment to let go of what belonged to it.</summary>
    public static event Action Changing
    {
        add => Keeper.Changing += value;
        remove => Keeper.Changing -= value;
    }

    /// <summary>Makes a scene known. Each preparation is done in a frame of its own while the scene loads.</summary>
    public static void Add(string name, Action<SceneObject> build, params Action[] preparations) => Keeper.Add(name, build, preparations);

    /// <summary>Begins to load a scene; the old one goes on until <see cref="SceneLoad.Activate"/>. Nothing is delivered inside this call.</summary>
    public static SceneLoad Load(string name) => Keeper.Load(name);

    /// <summary>Loads and shows a scene between two frames.</summary>
    public static SceneLoad Open(string name)
    {
        SceneLoad load = Load(name);
        load.Activate();
        return load;
    }

    /// <summary>The first active one of a class or interface, in the scene or among what survives it.</summary>
    public static T? Find<T>() where T : class => Current.FindBelow<T>() ?? Lasting.FindBelow<T>();
}
