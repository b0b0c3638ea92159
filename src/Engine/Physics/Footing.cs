using System.Numerics;

namespace Engine;

/// <summary>The ground of a body and its last position, so that the body moves with a moving platform.</summary>
internal readonly struct Footing
{
    private readonly Collider? collider;
    private readonly int id;
    private readonly Vector2 place;

    public Footing(Collider collider)
    {
        this.collider = collider;
        id = collider.Entry.Id;
        place = collider.Entry.Shape.Centre;
    }

    public Collider? Collider => collider != null && collider.Entry.Id == id ? collider : null;

    public Vector2 Moved => Collider is { } ground ? ground.Entry.Shape.Centre - place : Vector2.Zero;
}
