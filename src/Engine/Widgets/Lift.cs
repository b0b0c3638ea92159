using System.Numerics;

namespace Engine;

/// <summary>
/// Holds a live widget in front of everything else, at its own place on the screen, until it is disposed or the widget
/// that holds it goes. Then the widget is back where it was.
/// </summary>
public sealed class Lift : IDisposable
{
    private readonly Widget widget;
    private readonly Widget gap;
    private readonly Guard guard;
    private readonly (Anchor Anchor, Vector2 At, float? Width, float? Height, Edges Margin) before;

    public Lift(Widget widget, Widget into)
    {
        this.widget = widget;
        before = (widget.Anchor, widget.At, widget.Width, widget.Height, widget.Margin);
        Vector2 size = widget.Size;

        // An empty widget keeps the room, so that nothing else moves.
        Widget home = widget.Outer ?? throw new InvalidOperationException($"{widget.Name} lies on no screen.");
        gap = home.Add(new Widget { Name = "gap", Anchor = widget.Anchor, At = widget.At, Margin = widget.Margin, Grow = widget.Grow }, widget.SiblingIndex);
        (gap.Pivot, gap.Size) = (widget.Pivot, size);

        into.Add(widget);
        widget.Anchor = Anchor.Center;
        widget.Margin = default;
        widget.Size = size;
        guard = into.Add(new Guard(this));
        Follow();
    }

    public bool IsUp { get; private set; } = true;

    public void Dispose()
    {
        if (!IsUp)
            return;

        IsUp = false;
        guard.IsOn = false;
        if (!widget.IsAlive)
            return;

        if (gap.Outer is { IsAlive: true } home)
            home.Add(widget, gap.SiblingIndex);
        else
            widget.Destroy();

        (widget.Anchor, widget.At, widget.Width, widget.Height, widget.Margin) = before;
        widget.Pivot = gap.Pivot;
        gap.Destroy();
    }

    private void Follow()
    {
        Bounds area = gap.Area;
        Widget into = widget.Outer!;
        widget.At = into.FromScreen(gap.ToScreen(area.Centre)) - into.Area.Centre;
    }

    private sealed class Guard(Lift lift) : Component
    {
        protected override void OnLateUpdate(float delta)
        {
            if (lift.gap.IsActiveInScene)
                lift.Follow();
            else
                lift.Dispose();
        }

        // The widget must be gone before the holder takes it along into its own end.
        protected override void OnDisabled() => lift.Dispose();
    }
}
