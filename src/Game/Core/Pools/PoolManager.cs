namespace Game.Core;

/// <summary>
/// Hands out active pooled copies for screens and scenery. In a battle, use <see cref="GameObjectSpawner"/>. A copy
/// returns to its pool when it is deactivated, and all copies return on a scene change.
/// </summary>
public static class PoolManager
{
    private static Keeper Copies => Host.Current.GetOrAdd<Keeper>();

    /// <param name="parent">The copy keeps its local position below the parent.</param>
    public static SceneObject Spawn(string address, SceneObject? parent = null) => Copies.Spawn(address, parent);

    /// <summary>Like <see cref="Spawn(string, SceneObject)"/>, but returns one of the copy's components.</summary>
    public static T Spawn<T>(string address, SceneObject? parent = null) where T : class => Spawn(address, parent).Get<T>();

    /// <summary>
    /// Returns a copy to its pool, at once or after some seconds of battle time. Does nothing if it was returned
    /// meanwhile.
    /// </summary>
    public static void Despawn(SceneObject clone, float delay = 0)
    {
        if (delay <= 0)
            clone.SetActive(false);
        else
            Copies.DespawnLater(clone, delay);
    }

    /// <inheritdoc cref="Despawn(SceneObject, float)"/>
    public static void Despawn(Component clone, float delay = 0) => Despawn(clone.Object, delay);

    /// <summary>Destroys all copies of a template.</summary>
    public static void Clear(string address) => Copies.Clear(address);

    /// <summary>Returns all copies to their pools.</summary>
    public static void DespawnAll() => Copies.DespawnAll();

    private sealed class Keeper : Owner
    {
        private readonly CopyPool copies;

        public Keeper(CopyPool copies)
        {
            this.copies = copies;
            Scenes.Changing += DespawnAll;
        }

        public SceneObject Spawn(string address, SceneObject? parent)
        {
            SceneObject copy = copies.Take(address);

            if (parent != null)
                copy.SetParent(parent);

            copy.SetActive(true);
            return copy;
        }

        public void DespawnLater(SceneObject clone, float delay)
        {
            Ref<SceneObject> copy = clone.Ref();
            Delay(delay, () => copy.Value?.SetActive(false));
        }

        public void Clear(string address) => copies.Clear(address);

        public void DespawnAll()
        {
            foreach (string address in copies.Addresses.ToArray())
                copies.GiveBackAll(address);
        }
    }
}
