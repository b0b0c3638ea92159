using System.Numerics;

namespace Engine;

/// <summary>
/// A line between two points of its object, with an optional width. It rotates with the object, for lasers and
/// edges.
/// </summary>
public sealed class LineCollider : Collider
{
    public Vector2 From
    {
        get;
        set => Change(ref field, value);
    }

    public Vector2 To
    {
        get;
        set => Change(ref field, value);
    } = Vector2.UnitX;

    public float Width
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Sets both ends to world positions.</summary>
    public void Span(Vector2 from, Vector2 to)
    {
        From = Object.ToLocal(from) - Offset;
        To = Object.ToLocal(to) - Offset;
    }

    internal override Shape ShapeIn(in Matrix3x2 world) => Shape.Line(
        Vector2.Transform(From + Offset, world),
        Vector2.Transform(To + Offset, world),
        Width * ScaleOf(world).Y);
}
