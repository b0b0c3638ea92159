using System.Numerics;

namespace Engine;

public partial class Widget
{
    private Vector2 size;
    private Vector2 wanted;
    private float wantedFor = float.NaN;
    private bool isArranged;

    /// <summary>The hold on the parent. Rows, columns and grids place their children themselves and do not ask it.</summary>
    public Anchor Anchor
    {
        get;
        set
        {
            field = value;
            Pivot = value.Pivot;
        }
    } = Anchor.Center;

    /// <summary>The centre of turns and scalings, and the point that lies on a point anchor.</summary>
    public Vector2 Pivot { get; set => Change(ref field, value); } = new(0.5f);

    /// <summary>How far the widget lies from the place that its anchor or container gives it.</summary>
    public Vector2 At { get; set => Change(ref field, value); }

    /// <summary>Without a width, the widget is as wide as its content or its anchors make it.</summary>
    public float? Width { get; set => Change(ref field, value); }

    public float? Height { get; set => Change(ref field, value); }

    public float MinWidth { get; set => Change(ref field, value); }

    public float MinHeight { get; set => Change(ref field, value); }

    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;

    /// <summary>Room around the widget: to its neighbours, or to the edges that it holds on to.</summary>
    public Edges Margin { get; set => Change(ref field, value); }

    /// <summary>Room between the edges of the widget and its children.</summary>
    public Edges Padding { get; set => Change(ref field, value); }

    /// <summary>The share of a row's or column's free room that the widget takes.</summary>
    public float Grow { get; set => Change(ref field, value); }

    /// <summary>Whether a row that is too narrow may give this widget less than it wants.</summary>
    public virtual bool CanShrink => false;

    /// <summary>Switched off, the children stay where they are and can be moved by hand.</summary>
    public bool PlacesChildren { get; set => Change(ref field, value); } = true;

    /// <summary>The size on the screen as laid out. Reading it lays out what has changed.</summary>
    public Vector2 Size
    {
        get
        {
            EnsureLayout();
            return size;
        }
        set
        {
            Width = value.X;
            Height = value.Y;
        }
    }

    /// <summary>The rectangle around the widget's own pivot.</summary>
    public Bounds Area
    {
        get
        {
            Vector2 corner = -Pivot * Size;
            return new Bounds(corner, corner + size);
        }
    }

    private protected bool IsLaidOut => isArranged;

    /// <summary>The rectangle as it was last laid out, for drawing and touches.</summary>
    protected Bounds DrawnArea => new(-Pivot * size, (Vector2.One - Pivot) * size);

    /// <summary>The same without the padding.</summary>
    private protected Bounds InnerArea
    {
        get
        {
            Bounds area = DrawnArea;
            return new Bounds(area.Min + new Vector2(Padding.Left, Padding.Bottom), area.Max - new Vector2(Padding.Right, Padding.Top));
        }
    }

    /// <summary>The size that the widget takes when nobody stretches it and it may be so wide at most.</summary>
    public Vector2 WantedSize(float width = float.PositiveInfinity)
    {
        if (width != wantedFor)
        {
            float limit = Math.Min(Width ?? width, MaxWidth);
            Vector2 content = Width != null && Height != null ? Vector2.Zero : MeasureContent(Math.Max(limit - Padding.Width, 0));
            content += new Vector2(Padding.Width, Padding.Height);
            wanted.X = Width ?? Math.Clamp(content.X, MinWidth, Math.Max(MaxWidth, MinWidth));
            wanted.Y = Height ?? Math.Max(content.Y, MinHeight);
            wantedFor = width;
        }

        return wanted;
    }

    /// <summary>Schedules a layout before the next drawing or the next read of a size.</summary>
    public void AskForLayout()
    {
        for (Widget? widget = this; widget != null; widget = widget.Outer)
        {
            widget.isArranged = false;
            widget.wantedFor = float.NaN;
        }
    }

    public void EnsureLayout()
    {
        Widget top = this;
        while (top.Outer is { } outer)
            top = outer;

        if (!top.isArranged)
            top.LayOutFromTop();
    }

    /// <summary>A widget without a holder is as large as it wants to be.</summary>
    private protected virtual void LayOutFromTop() => Resize(WantedSize());

    /// <summary>The size of what lies inside, when it may be so wide at most.</summary>
    protected virtual Vector2 MeasureContent(float width)
    {
        Vector2 largest = Vector2.Zero;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget { IsActive: true } child)
                continue;

            Edges margin = child.Margin;
            Vector2 needed = child.WantedSize(width - margin.Width) + new Vector2(margin.Width, margin.Height);
            largest = Vector2.Max(largest, needed);
        }

        return largest;
    }

    /// <summary>Gives each child its place. <see cref="Place"/> takes corners that are measured from the lower left corner of this widget.</summary>
    protected virtual void ArrangeChildren(Vector2 size)
    {
        Vector2 corner = new(Padding.Left, Padding.Bottom);
        Vector2 room = size - new Vector2(Padding.Width, Padding.Height);

        for (int i = 0; i < Children.Count; i++)
        {
            // A screen that was prepared but not shown is not asked for its texts yet.
            if (Children[i] is Widget { IsActive: true, IsVisible: true } child)
                PlaceByAnchor(child, corner, room);
        }
    }

    /// <summary>Puts a child's lower left corner at a point of this widget and gives it a size.</summary>
    protected void Place(Widget child, Vector2 corner, Vector2 childSize)
    {
        Vector2 pivot = corner + child.Pivot * childSize - Pivot * size + child.At;
        Vector2 position = pivot / PixelsPerUnit;
        if (child.LocalPosition != position)
            child.LocalPosition = position;

        child.Resize(childSize);
    }

    private protected void Resize(Vector2 newSize)
    {
        if (isArranged && newSize == size)
            return;

        bool isNew = newSize != size;
        size = newSize;
        isArranged = true;
        if (isNew)
            OnResized();

        if (PlacesChildren)
            ArrangeChildren(newSize);
        else
            KeepChildren();
    }

    /// <summary>The widget has got another size; its children are placed next.</summary>
    protected virtual void OnResized() { }

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        AskForLayout();
    }

    private void PlaceByAnchor(Widget child, Vector2 corner, Vector2 room)
    {
        Anchor anchor = child.Anchor;
        Edges margin = child.Margin;
        Vector2 from = corner + anchor.Min * room;
        Vector2 span = (anchor.Max - anchor.Min) * room;

        float width = anchor.StretchesWide ? Math.Max(span.X - margin.Width, 0) : float.NaN;
        Vector2 own = child.WantedSize(anchor.StretchesWide ? width : Math.Max(room.X - margin.Width, 0));
        if (!anchor.StretchesWide)
            width = child.CanShrink ? Math.Min(own.X, Math.Max(room.X - margin.Width, 0)) : own.X;

        float height = anchor.StretchesHigh ? Math.Max(span.Y - margin.Height, 0) : own.Y;

        float left = anchor.StretchesWide
            ? margin.Left
            : margin.Left * (1 - anchor.Min.X) - margin.Right * anchor.Min.X - child.Pivot.X * width;
        float bottom = anchor.StretchesHigh
            ? margin.Bottom
            : margin.Bottom * (1 - anchor.Min.Y) - margin.Top * anchor.Min.Y - child.Pivot.Y * height;

        Place(child, from + new Vector2(left, bottom), new Vector2(width, height));
    }

    /// <summary>Children that are not placed keep their middle, and take the size that they want.</summary>
    private void KeepChildren()
    {
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget { IsActive: true } child)
                child.Resize(child.size == Vector2.Zero ? child.WantedSize() : child.size);
        }
    }
}
