namespace Game.Core;

/// <summary>
/// Hands out pooled copies that are already active, for screens and scenery; in a battle, use <see cref="GameObjectSpawner"/>.
/// Deactivating a copy returns it, and a scene change returns all.
/// </summary>
public static class PoolManager
{
    private static Keeper Copies => Host.Current.GetOrAdd<Keeper>();

    /// <param name="parent">The copy keeps its local placement below it.</param>
    public static SceneObject Spawn(string address, SceneObject? parent = null) => Copies.Spawn(address, parent);

    /// <summary>The same, as one of its components.</summary>
    public static T Spawn<T>(string address, SceneObject? parent = null) where T : class => Spawn(address, parent).Get<T>();

    /// <summary>Gives a copy back, now or after seconds of battle time. What was given back meanwhile is left alone.</summary>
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

    /// <summary>Takes back every copy.</summary>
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
