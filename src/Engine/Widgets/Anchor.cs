using System.Numerics;

namespace Engine;

/// <summary>
/// The part of its parent that a widget holds on to: a point, or a span along which it stretches.
/// (0, 0) is the lower left corner of the parent, (1, 1) the upper right one. The pivot is the point
/// of the widget that is laid on a point anchor, and the centre of its turns and scalings.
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

    /// <summary>As wide as the parent, held at its upper edge.</summary>
    public static Anchor TopEdge => new(new(0, 1), new(1, 1), new(0.5f, 1));
    public static Anchor MiddleBand => new(new(0, 0.5f), new(1, 0.5f), new(0.5f, 0.5f));
    public static Anchor BottomEdge => new(new(0, 0), new(1, 0), new(0.5f, 0));

    /// <summary>As high as the parent, held at its left edge.</summary>
    public static Anchor LeftEdge => new(new(0, 0), new(0, 1), new(0, 0.5f));
    public static Anchor RightEdge => new(new(1, 0), new(1, 1), new(1, 0.5f));

    public bool StretchesWide => Min.X != Max.X;

    public bool StretchesHigh => Min.Y != Max.Y;

    /// <summary>Holds the same point of the widget and of its parent.</summary>
    public static Anchor Point(float x, float y) => new(new(x, y), new(x, y), new(x, y));

    /// <summary>The same hold with another point of the widget laid on it.</summary>
    public Anchor By(float x, float y) => this with { Pivot = new(x, y) };
}
