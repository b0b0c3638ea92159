using System.Numerics;

namespace Engine;

/// <summary>
/// Lets a widget be dragged away, also out of a list and into the world. In a list it takes the drags that do not scroll
/// it.
/// </summary>
public sealed class DragSource : Component, IDragListener
{
    private Widget? shown;

    /// <summary>Asked when a drag begins; without it, the widget can always be taken.</summary>
    public Func<bool>? CanTake { get; init; }

    /// <summary>Builds what hangs on the finger meanwhile.</summary>
    public Func<Widget>? Picture { get; init; }

    public Action<Press>? Taken { get; init; }

    public Action<Press>? Moved { get; init; }

    /// <summary>The finger was lifted: `WorldAt` of the press says where in the world.</summary>
    public required Action<Press> Dropped { get; init; }

    public bool IsDragging { get; private set; }

    bool IDragListener.OnDragBegin(Press press)
    {
        Vector2 way = Vector2.Abs(press.Way);
        if (Object.FindAbove<ScrollView>() is { } list && (list.IsVertical && way.Y > way.X || list.IsHorizontal && way.X > way.Y))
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

    /// <summary>What is dragged while its widget goes is not dropped anywhere.</summary>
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
