/*
 * Holds two root objects: Current, which a scene change replaces, and Lasting, which stays until
 * Clear. Load queues a SceneLoad, and EndFrame first finishes the destroyed objects, then takes
 * one load a step further, either by running a preparation or by changing to its scene.
 * RemoveLater collects objects that Destroy has disabled and marked but not yet taken apart.
 */
namespace Engine;

/// <summary>Owns the root objects, loads scenes and removes destroyed objects.</summary>
internal sealed class SceneKeeper
{
    private readonly Host host;
    private readonly Dictionary<string, (Action<SceneObject> Build, Action[] Preparations)> scenes = [];
    private readonly List<SceneObject> destroyed = [];
    private readonly List<SceneLoad> loads = [];

    public SceneKeeper(Host host)
    {
        this.host = host;
        // Enabling a root reads Host.Current.Time, so both must be set before the keeper is
        // created.
        Current = CreateRoot("Empty");
        Lasting = CreateRoot("Lasting");
    }

    public event Action? Changing;

    public SceneObject Current { get; private set; }
    public SceneObject Lasting { get; private set; }

    public void Add(string name, Action<SceneObject> build, Action[] preparations) => scenes[name] = (build, preparations);

    public SceneLoad Load(string name)
    {
        bool isKnown = scenes.TryGetValue(name, out (Action<SceneObject> Build, Action[] Preparations) scene);
        if (!isKnown)
        {
            Logger.Missing($"There is no scene \"{name}\".");
            // The load still goes through the usual steps, so activating it shows an empty scene.
            scene = (static _ => { }, []);
        }

        SceneLoad load = new(name, scene.Build, scene.Preparations) { HasFailed = !isKnown };
        loads.Add(load);
        return load;
    }

    public void RemoveLater(SceneObject one) => destroyed.Add(one);

    public void EndFrame()
    {
        RemoveDestroyed();
        // A loaded scene without activation is passed over, so a later load can be prepared
        // meanwhile. With three preparations, the third step sets IsLoaded and the fourth can
        // change the scene.
        if (loads.Find(static load => !load.IsLoaded || load.WantsActivation) is not { } next)
            return;

        if (next.IsLoaded)
            Change(next);
        else
            next.Prepare();
    }

    /// <summary>Destroys all objects when the host is disposed.</summary>
    public void Clear()
    {
        Current.Destroy();
        Lasting.Destroy();
        RemoveDestroyed();
    }

    private void Change(SceneLoad load)
    {
        loads.Remove(load);
        Current.Destroy();
        RemoveDestroyed();
        host.Time.ReleasePauses();

        // Current is still the old, destroyed root while the listeners run.
        Listeners.Call(Changing);

        // The root is enabled before the build, so active objects are created and enabled as they
        // are added to it.
        Current = CreateRoot(load.Name);
        host.Log.Guard($"scene {load.Name}", () => load.Build(Current));
        load.WasShown = true;
    }

    private void RemoveDestroyed()
    {
        // The list grows during the loop: destroying one object may destroy others.
        for (int i = 0; i < destroyed.Count; i++)
            destroyed[i].FinishDestroyTree();

        destroyed.Clear();
    }

    private static SceneObject CreateRoot(string name)
    {
        SceneObject root = new(name);
        root.CreateTree();
        root.EnableTree();
        return root;
    }
}
