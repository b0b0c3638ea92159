/*
 * Holds a rectangle as its lowest and highest corners, and derives sides, tests and changed copies
 * from them. The constructor checks nothing, so callers must keep Min at or below Max on both
 * axes.
 */
using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned rectangle.</summary>
public readonly record struct Bounds(Vector2 Min, Vector2 Max)
{
    public static Bounds Around(Vector2 centre, Vector2 size) => new(centre - size / 2, centre + size / 2);

    public Vector2 Centre => (Min + Max) / 2;

    public Vector2 Size => Max - Min;

    public float Left => Min.X;

    public float Right => Max.X;

    public float Bottom => Min.Y;

    public float Top => Max.Y;

    public bool Contains(Vector2 point) =>
        point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    /// <summary>
    /// Touching edges count: 0 to 1 overlaps 1 to 2.
    /// </summary>
    public bool Overlaps(Bounds other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y;

    public Bounds Including(Bounds other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>
    /// Moves all four sides, so a margin of 0.5 adds 1 to both width and height.
    /// </summary>
    public Bounds GrownBy(float margin) => new(Min - new Vector2(margin), Max + new Vector2(margin));

    public Bounds MovedBy(Vector2 offset) => new(Min + offset, Max + offset);
}
