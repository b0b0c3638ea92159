using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a widget in front of everything else without moving it on the screen. Disposing this, or the end of the
/// holder, returns the widget to its parent.
/// </summary>
public sealed class Lift : IDisposable
{
    private readonly Widget widget;
    private readonly Guard guard;
    private Widget gap;

    // Other lifts of the same widget that are up.
    private Lift? earlier;
    private Lift? later;
    private (Anchor Anchor, Vector2 At, float? Width, float? Height, Edges Margin) before;

    public Lift(Widget widget, Widget into)
    {
        this.widget = widget;
        before = (widget.Anchor, widget.At, widget.Width, widget.Height, widget.Margin);
        Vector2 size = widget.Size;

        // An empty widget takes its place, so that the layout does not change.
        Widget home = widget.Outer ?? throw new InvalidOperationException($"{widget.Name} lies on no screen.");
        gap = home.Add(new Widget { Name = "gap", Anchor = widget.Anchor, At = widget.At, Margin = widget.Margin, Grow = widget.Grow }, widget.SiblingIndex);
        (gap.Pivot, gap.Size) = (widget.Pivot, size);

        earlier = home.Components.OfType<Guard>().FirstOrDefault(guard => guard.Lift is { IsUp: true } other && other.widget == widget)?.Lift;
        earlier?.later = this;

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
        earlier?.later = later;
        if (!widget.IsAlive)
            return;

        if (later != null)
        {
            // The widget stays up, and will return to the place from which this one has taken it.
            later.gap.Destroy();
            (later.gap, later.before, later.earlier) = (gap, before, earlier);
            return;
        }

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
        Widget held = later?.gap ?? widget;
        Widget into = held.Outer!;
        held.At = into.FromScreen(gap.ToScreen(gap.Area.Centre)) - into.Area.Centre;
    }

    private sealed class Guard(Lift lift) : Component
    {
        public Lift Lift => lift;

        protected override void OnLateUpdate(float delta)
        {
            if (lift.gap.IsActiveInScene)
                lift.Follow();
            else
                lift.Dispose();
        }

        // Returns the widget before the holder and its children are destroyed.
        protected override void OnDisabled() => lift.Dispose();
    }
}
