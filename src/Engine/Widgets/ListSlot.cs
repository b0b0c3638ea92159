namespace Engine;

/// <summary>The slot of a reused row. The row reads its item from here, and is notified when it changes.</summary>
public sealed class ListSlot<T>
{
    /// <summary>-1 before the first item is set.</summary>
    public int Index { get; private set; } = -1;

    public T Item { get; private set; } = default!;

    /// <summary>Called when the row has to show another item, or its item has another index.</summary>
    public Action? Changed { get; set; }

    internal void Set(int index, T item)
    {
        if (index == Index && EqualityComparer<T>.Default.Equals(item, Item))
            return;

        (Index, Item) = (index, item);
        Changed?.Invoke();
    }
}
