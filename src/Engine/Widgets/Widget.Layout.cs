using System.Numerics;

namespace Engine;

public partial class Widget
{
    private Vector2 size;
    private Vector2 wanted;
    private float wantedFor = float.NaN;
    private bool isArranged;

    /// <summary>The position relative to the parent. Ignored in rows, columns and grids.</summary>
    public Anchor Anchor
    {
        get;
        set
        {
            Change(ref field, value);
            Pivot = value.Pivot;
        }
    } = Anchor.Center;

    /// <summary>The centre of rotation and scale, and the point that is placed on a point anchor.</summary>
    public Vector2 Pivot { get; set => Change(ref field, value); } = new(0.5f);

    /// <summary>The offset from the position given by the anchor or container.</summary>
    public Vector2 At { get; set => Change(ref field, value); }

    /// <summary>The width, or null to use that of the content or anchor.</summary>
    public float? Width { get; set => Change(ref field, value); }

    public float? Height { get; set => Change(ref field, value); }

    public float MinWidth { get; set => Change(ref field, value); }

    public float MinHeight { get; set => Change(ref field, value); }

    public float MaxWidth { get; set => Change(ref field, value); } = float.PositiveInfinity;

    /// <summary>The space between the widget and its neighbours or the edges of its anchor.</summary>
    public Edges Margin { get; set => Change(ref field, value); }

    /// <summary>The space between the widget's edges and its children.</summary>
    public Edges Padding { get; set => Change(ref field, value); }

    /// <summary>The share of the free space in a row or column that the widget gets.</summary>
    public float Grow { get; set => Change(ref field, value); }

    /// <summary>Whether the widget may get less space than it needs when a row is too narrow.</summary>
    public virtual bool CanShrink => false;

    /// <summary>Whether children are laid out. Otherwise they can be moved freely.</summary>
    public bool PlacesChildren { get; set => Change(ref field, value); } = true;

    /// <summary>The size after layout. Reading it updates the layout if necessary.</summary>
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

    /// <summary>The rectangle relative to the widget's pivot.</summary>
    public Bounds Area
    {
        get
        {
            Vector2 corner = -Pivot * Size;
            return new Bounds(corner, corner + size);
        }
    }

    private protected bool IsLaidOut => isArranged;

    /// <summary>The rectangle of the last layout, for drawing and touches.</summary>
    protected Bounds DrawnArea => new(-Pivot * size, (Vector2.One - Pivot) * size);

    /// <summary>The rectangle without padding.</summary>
    private protected Bounds InnerArea
    {
        get
        {
            Bounds area = DrawnArea;
            return new Bounds(area.Min + new Vector2(Padding.Left, Padding.Bottom), area.Max - new Vector2(Padding.Right, Padding.Top));
        }
    }

    /// <summary>The size that the widget needs within a maximum width, if it is not stretched.</summary>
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

    /// <summary>Widgets without a parent get the size that they need.</summary>
    private protected virtual void LayOutFromTop() => Resize(WantedSize());

    /// <summary>The size that the content needs within a maximum width.</summary>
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

    /// <summary>
    /// Positions all children. The corners passed to <see cref="Place"/> are relative to the lower left corner of
    /// this widget.
    /// </summary>
    protected virtual void ArrangeChildren(Vector2 size)
    {
        Vector2 corner = new(Padding.Left, Padding.Bottom);
        Vector2 room = size - new Vector2(Padding.Width, Padding.Height);

        for (int i = 0; i < Children.Count; i++)
        {
            // Does not evaluate the texts of a screen that was created but not shown yet.
            if (Children[i] is Widget { IsActive: true, IsVisible: true } child)
                PlaceByAnchor(child, corner, room);
        }
    }

    /// <summary>Sets the lower left corner of a child relative to this widget, and its size.</summary>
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

    /// <summary>Called when the size has changed, before the children are positioned.</summary>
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

    /// <summary>Children that are not laid out keep their centre and get the size that they need.</summary>
    private void KeepChildren()
    {
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget { IsActive: true } child)
                child.Resize(child.size == Vector2.Zero ? child.WantedSize() : child.size);
        }
    }
}
