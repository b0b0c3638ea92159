using System.Numerics;

namespace Engine;

/// <summary>A circle, scaled by the larger scale of its object. Bodies collide with the square around it.</summary>
public sealed class CircleCollider : Collider
{
    public CircleCollider()
    {
    }

    public CircleCollider(float radius)
    {
        Radius = radius;
    }

    public float Radius
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    internal override Shape ShapeIn(in Matrix3x2 world)
    {
        Vector2 scale = ScaleOf(world);
        return Shape.Circle(Vector2.Transform(Offset, world), Radius * MathF.Max(scale.X, scale.Y));
    }
}
