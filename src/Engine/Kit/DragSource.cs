using System.Numerics;

namespace Engine;

/// <summary>
/// Lets the player drag a widget, also out of a list and into the world. In a list, it receives drags in directions
/// that do not scroll.
/// </summary>
public sealed class DragSource : Component, IDragListener
{
    private Widget? shown;

    /// <summary>Called when a drag begins. By default, dragging is always allowed.</summary>
    public Func<bool>? CanTake { get; init; }

    /// <summary>Creates the widget that follows the pointer during the drag.</summary>
    public Func<Widget>? Picture { get; init; }

    public Action<Press>? Taken { get; init; }

    public Action<Press>? Moved { get; init; }

    /// <summary>Called on release. <see cref="Press.WorldAt"/> is the position in the world.</summary>
    public required Action<Press> Dropped { get; init; }

    public bool IsDragging { get; private set; }

    bool IDragListener.OnDragBegin(Press press)
    {
        Vector2 offset = Vector2.Abs(press.Offset);
        if (Object.FindAbove<ScrollView>() is { } list && (list.IsVertical && offset.Y > offset.X || list.IsHorizontal && offset.X > offset.Y))
            return false;
        if (CanTake?.Invoke() == false)
            return false;

        IsDragging = true;
        Show(press);
        Taken?.Invoke(press);
        return true;
    }

    void IDragListener.OnDrag(Press press)
    {
        shown?.At = press.At;
        Moved?.Invoke(press);
    }

    void IDragListener.OnDragEnd(Press press)
    {
        if (!IsDragging)
            return;

        End();
        Dropped(press);
    }

    void IDragListener.OnDragCancelled(Press press) => End();

    /// <summary>A drag is cancelled when its widget is disabled.</summary>
    protected override void OnDisabled() => End();

    private void Show(Press press)
    {
        if (Picture == null || Get<Widget>().Canvas is not { } canvas)
            return;

        shown = canvas.Add(Picture());
        shown.TouchMode = TouchMode.Transparent;
        shown.At = press.At;
    }

    private void End()
    {
        IsDragging = false;
        shown?.Destroy();
        shown = null;
    }
}
