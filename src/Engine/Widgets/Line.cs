/*
 * Lays out active children one after another, downwards or to the right, with the same code for
 * both directions. Measuring adds up what the children want. Arranging first sums these needs,
 * then compares them with the room: growing children share what is left over, or the spread uses
 * it if none grows, and shrinkable children give way when there is too little. Only then is each
 * child placed, as its length depends on the sums of all.
 */
using System.Numerics;

namespace Engine;

/// <summary>The base of <see cref="Row"/> and <see cref="Column"/>.</summary>
public abstract class Line : Widget
{
    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>The alignment of children across the line.</summary>
    public Align Align { get; set => Change(ref field, value); } = Align.Center;

    /// <summary>The alignment of all children along the line.</summary>
    public Align Spread { get; set => Change(ref field, value); } = Align.Start;

    private protected abstract bool IsUpright { get; }

    protected override Vector2 MeasureContent(float width)
    {
        float length = 0;
        float thickness = 0;
        int count = 0;

        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget { IsActive: true } child)
                continue;

            // A column offers each child the full width, a row only what the children before it
            // have left.
            Vector2 needed = WithMargin(child, IsUpright ? width : Math.Max(width - length, 0));
            // A text becomes smaller before it makes its column wider than the room.
            if (IsUpright && child.CanShrink)
                needed.X = Math.Min(needed.X, width);
            length += (IsUpright ? needed.Y : needed.X) + (count > 0 ? Spacing : 0);
            thickness = Math.Max(thickness, IsUpright ? needed.X : needed.Y);
            count++;
        }

        return IsUpright ? new Vector2(thickness, length) : new Vector2(length, thickness);
    }

    protected override void ArrangeChildren(Vector2 size)
    {
        Vector2 room = Vector2.Max(size - new Vector2(Padding.Width, Padding.Height), Vector2.Zero);
        Needs needs = Count(room);
        // Negative when the children need more than the room.
        float free = (IsUpright ? room.Y : room.X) - needs.Length;

        float gap = Spacing;
        float start = 0;
        // Growing children use up all free room, so the spread only matters without them.
        if (free > 0 && needs.Grow == 0)
        {
            start = Spread switch { Align.Center => free / 2, Align.End => free, _ => 0 };
            // With 60 free, 3 children and a spacing of 10, each gap becomes 10 + 60 / 2 = 40. A
            // single child has no gap to widen and stays at the start.
            if (Spread == Align.Stretch && needs.Count > 1)
                gap += free / (needs.Count - 1);
        }

        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget { IsActive: true } child)
                continue;

            float length = LengthOf(child, room, free, needs);
            PlaceAt(child, start, length, room, size);
            start += length + MarginAlong(child) + gap;
        }
    }

    private Needs Count(Vector2 room)
    {
        Needs needs = default;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Children[i] is not Widget { IsActive: true } child)
                continue;

            // A growing child adds no length of its own, but its margin and spacing still count.
            float length = child.Grow > 0 ? 0 : Along(WantedIn(child, room));
            needs.Length += length + MarginAlong(child) + (needs.Count > 0 ? Spacing : 0);
            needs.Grow += child.Grow;
            needs.Shrinkable += child.CanShrink ? length : 0;
            needs.Count++;
        }

        return needs;
    }

    private float LengthOf(Widget child, Vector2 room, float free, Needs needs)
    {
        // With 90 free, children with a Grow of 1 and 2 get 30 and 60. Without free room they get
        // 0.
        if (child.Grow > 0)
            return Math.Max(free, 0) * child.Grow / needs.Grow;

        float length = Along(WantedIn(child, room));
        // Children shrink in proportion to their length: if 30 are missing, texts of 100 and 50
        // become 80 and 40. The limit stops them from giving up more than their whole length.
        if (free < 0 && child.CanShrink)
            length += Math.Max(free, -needs.Shrinkable) * length / needs.Shrinkable;

        return length;
    }

    private void PlaceAt(Widget child, float start, float length, Vector2 room, Vector2 size)
    {
        Edges margin = child.Margin;
        float across = IsUpright ? room.X - margin.Width : room.Y - margin.Height;
        float? fixedAcross = IsUpright ? child.Width : child.Height;
        // Measured again, as in a row the final length may differ from the wanted one and change
        // the height of a text.
        Vector2 wanted = child.WantedSize(IsUpright ? across : length);
        // If its line is too short, a text may use the height for a second line.
        bool isTight = !IsUpright && child.CanShrink && wanted.X > length + 0.5f;
        // A fixed size wins even if it exceeds the room; any other thickness is capped at it.
        float thickness = fixedAcross ?? (Align == Align.Stretch || isTight ? across : Math.Min(Across(wanted), across));

        float spare = across - thickness;
        float shift = Align switch { Align.Center => spare / 2, Align.End => spare, _ => 0 };

        if (IsUpright)
        {
            // Y grows upwards, so the distance from the start is subtracted, and Place takes the
            // lower left corner.
            float top = size.Y - Padding.Top - start - margin.Top;
            Place(child, new Vector2(Padding.Left + margin.Left + shift, top - length), new Vector2(thickness, length));
        }
        else
        {
            float top = size.Y - Padding.Top - margin.Top - shift;
            Place(child, new Vector2(Padding.Left + start + margin.Left, top - thickness), new Vector2(length, thickness));
        }
    }

    /// <summary>
    /// In a row, too, each child is offered the whole width; shrinking settles any excess later.
    /// Count and LengthOf must both measure this way, or the lengths would not match their sum.
    /// </summary>
    private Vector2 WantedIn(Widget child, Vector2 room) => child.WantedSize(Math.Max(room.X - child.Margin.Width, 0));

    private float Along(Vector2 both) => IsUpright ? both.Y : both.X;

    private float Across(Vector2 both) => IsUpright ? both.X : both.Y;

    private float MarginAlong(Widget child) => IsUpright ? child.Margin.Height : child.Margin.Width;

    private static Vector2 WithMargin(Widget child, float width)
    {
        // The margin is taken off the offered width, then added to the answer, so the result is
        // the space the child occupies.
        Edges margin = child.Margin;
        return child.WantedSize(Math.Max(width - margin.Width, 0)) + new Vector2(margin.Width, margin.Height);
    }

    /// <summary>
    /// Sums along the line: Length includes margins and spacing, Shrinkable only the lengths of
    /// children that can shrink.
    /// </summary>
    private struct Needs
    {
        public float Length;
        public float Grow;
        public float Shrinkable;
        public int Count;
    }
}
