namespace Engine;

/// <summary>A row of a list that is visible or kept for reuse.</summary>
internal sealed class ListRow<T>(Widget widget, ListSlot<T> slot)
{
    public Widget Widget => widget;
    public ListSlot<T> Slot => slot;

    /// <summary>Continues beyond the number of items in an endless list.</summary>
    public int Place { get; set; }

    public bool IsTaken { get; set; }

    public bool Shows(T item) => EqualityComparer<T>.Default.Equals(item, slot.Item);
}
