namespace Game.Battle;

/// <summary>A list of pooled objects that forgets those which have gone back to their pool, and may be in use elsewhere by now.</summary>
internal sealed class CopyList<T> where T : Component
{
    private readonly List<T> copies = [];
    private readonly List<Ref<T>> references = [];

    /// <summary>The objects that are still the ones that were added.</summary>
    public IReadOnlyList<T> Living
    {
        get
        {
            for (int i = copies.Count - 1; i >= 0; i--)
            {
                if (references[i].Value != null)
                    continue;

                copies.RemoveAt(i);
                references.RemoveAt(i);
            }

            return copies;
        }
    }

    public void Add(T copy)
    {
        copies.Add(copy);
        references.Add(copy.Ref());
    }

    /// <summary>Takes the newest of the living objects off the list.</summary>
    public T TakeLast()
    {
        T last = Living[^1];
        copies.RemoveAt(copies.Count - 1);
        references.RemoveAt(references.Count - 1);
        return last;
    }

    /// <summary>Empties the list and leaves the objects where they are.</summary>
    public void Forget()
    {
        copies.Clear();
        references.Clear();
    }

    /// <summary>Returns the objects to their pool.</summary>
    public void ReturnAll()
    {
        for (int i = 0; i < references.Count; i++)
            references[i].Value?.Object.SetActive(false);
        Forget();
    }
}
