namespace Engine;

/// <summary>
/// Takes over a press that has become a drag. The nearest above the finger that wants the drag gets it, then everything
/// until the finger is lifted, wherever it goes.
/// </summary>
public interface IDragListener : IPointerListener
{
    /// <summary>Says whether it wants a drag that has begun in this direction.</summary>
    bool OnDragBegin(Press press);

    void OnDrag(Press press);

    void OnDragEnd(Press press);
}
