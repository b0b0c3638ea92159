using System.Numerics;

namespace Engine;

/// <summary>
/// The point of its parent to which a widget is attached, or the range along which it stretches. (0, 0) is the
/// lower left corner of the parent, (1, 1) the upper right one. The pivot is the point of the widget that is placed
/// on the anchor, and the centre of rotation and scale.
/// </summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max, Vector2 Pivot)
{
    public static Anchor TopLeft => Point(0, 1);
    public static Anchor Top => Point(0.5f, 1);
    public static Anchor TopRight => Point(1, 1);
    public static Anchor Left => Point(0, 0.5f);
    public static Anchor Center => Point(0.5f, 0.5f);
    public static Anchor Right => Point(1, 0.5f);
    public static Anchor BottomLeft => Point(0, 0);
    public static Anchor Bottom => Point(0.5f, 0);
    public static Anchor BottomRight => Point(1, 0);

    public static Anchor Fill => new(Vector2.Zero, Vector2.One, new(0.5f));

    /// <summary>Fills the width at the upper edge.</summary>
    public static Anchor TopEdge => new(new(0, 1), new(1, 1), new(0.5f, 1));
    public static Anchor MiddleBand => new(new(0, 0.5f), new(1, 0.5f), new(0.5f, 0.5f));
    public static Anchor BottomEdge => new(new(0, 0), new(1, 0), new(0.5f, 0));

    /// <summary>Fills the height at the right edge.</summary>
    public static Anchor RightEdge => new(new(1, 0), new(1, 1), new(1, 0.5f));

    public bool StretchesWide => Min.X != Max.X;

    public bool StretchesHigh => Min.Y != Max.Y;

    /// <summary>Attaches a point of the widget to the same point of its parent.</summary>
    public static Anchor Point(float x, float y) => new(new(x, y), new(x, y), new(x, y));

    /// <summary>The same anchor with another pivot.</summary>
    public Anchor By(float x, float y) => this with { Pivot = new(x, y) };
}
