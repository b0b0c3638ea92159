using System.Numerics;

namespace Engine;

/// <summary>
/// An axis-aligned box that scales with its object but never rotates. For rotating shapes, use
/// <see cref="LineCollider"/>.
/// </summary>
public sealed class BoxCollider : Collider
{
    public BoxCollider()
    {
    }

    public BoxCollider(float width, float height)
    {
        Size = new Vector2(width, height);
    }

    public Vector2 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector2.One;

    internal override Shape ShapeIn(in Matrix3x2 world) =>
        Shape.Box(Vector2.Transform(Offset, world), Size * ScaleOf(world));
}
