namespace Game.Core;

/// <summary>Keeps the unused elements of one container for reuse.</summary>
/// <param name="prefab">Creates an element, one function for each kind.</param>
public sealed class UIPoolHandler(SceneObject holder, params Func<SceneObject>[] prefab)
{
    private readonly List<SceneObject> pool = [];
    private readonly List<SceneObject> busyPool = [];
    private int index;

    /// <summary>Returns any free element, or creates one of the given kind. The caller activates it.</summary>
    public SceneObject Get(int prefabIndex = 0)
    {
        // Other code may have destroyed elements.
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

    /// <summary>Returns all elements to the pool. They are reused in the order in which they were handed out.</summary>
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
