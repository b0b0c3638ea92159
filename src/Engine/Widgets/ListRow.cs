namespace Engine;

/// <summary>A row that a list has built, in sight or kept for later.</summary>
internal sealed class ListRow<T>(Widget widget, ListSlot<T> slot)
{
    public Widget Widget => widget;
    public ListSlot<T> Slot => slot;

    /// <summary>Counts on beyond the ends of a list that begins again.</summary>
    public int Place { get; set; }

    public bool IsTaken { get; set; }

    public bool Shows(T item) => EqualityComparer<T>.Default.Equals(item, slot.Item);
}
