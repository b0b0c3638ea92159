namespace Game.Core;

/// <summary>Keeps the elements of one container for later instead of destroying them.</summary>
/// <param name="prefab">Builds an element of each kind that the container shows.</param>
public sealed class UIPoolHandler(SceneObject holder, params Func<SceneObject>[] prefab)
{
    private readonly List<SceneObject> pool = [];
    private readonly List<SceneObject> busyPool = [];
    private int index;

    /// <summary>A free element, whichever kind it is of, or else a new one of the given kind. The caller switches it on.</summary>
    public SceneObject Get(int prefabIndex = 0)
    {
        // Elements may have been destroyed from outside.
        pool.RemoveAll(static element => !element.IsAlive);
        busyPool.RemoveAll(static element => !element.IsAlive);

        SceneObject element = pool.Count > 0 ? pool[^1] : Make(prefabIndex);
        pool.Remove(element);
        busyPool.Add(element);
        return element;
    }

    public void Release(SceneObject element)
    {
        if (busyPool.Remove(element) && element.IsAlive)
            pool.Add(element);
    }

    /// <summary>Returns all elements; they are reused in the order in which they were handed out.</summary>
    public void Clear()
    {
        busyPool.Reverse();
        pool.AddRange(busyPool);
        busyPool.Clear();
    }

    public void DestroyPool()
    {
        Clear();

        foreach (SceneObject element in pool)
            element.Destroy();

        pool.Clear();
    }

    private SceneObject Make(int prefabIndex)
    {
        SceneObject element = prefab[prefabIndex]();
        element.Name += index++;
        element.SetActive(false);
        return holder.Add(element);
    }
}
