namespace Engine;

/// <summary>
/// Takes over a press that has become a drag. The nearest ancestor that accepts the drag gets all further events until the pointer
/// is released.
/// </summary>
public interface IDragListener : IPointerListener
{
    /// <summary>Returns whether it accepts a drag that has begun in this direction.</summary>
    bool OnDragBegin(Press press);

    void OnDrag(Press press);

    void OnDragEnd(Press press);

    /// <summary>Called in place of <see cref="OnDragEnd"/> when the window or the system has interrupted the drag. By default, it ends where it is.</summary>
    void OnDragCancelled(Press press) => OnDragEnd(press);
}
