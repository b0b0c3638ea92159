namespace Engine;

/// <summary>The place of a row that is used again and again: what it shows is asked through it and changes with it.</summary>
public sealed class ListSlot<T>
{
    /// <summary>-1 until the first item was given.</summary>
    public int Index { get; private set; } = -1;

    public T Item { get; private set; } = default!;

    /// <summary>The row shows another item now, or the same at another place.</summary>
    public Action? Changed { get; set; }

    internal void Set(int index, T item)
    {
        if (index == Index && EqualityComparer<T>.Default.Equals(item, Item))
            return;

        (Index, Item) = (index, item);
        Changed?.Invoke();
    }
}
