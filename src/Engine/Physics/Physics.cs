using System.Numerics;

namespace Engine;

/// <summary>
/// Static access to the host's physics world. Casts take a vector with direction and length. Queries include
/// triggers and use the default layers unless a mask is given. Result lists are cleared first, and filled nearest
/// first.
/// </summary>
public static class Physics
{
    public static PhysicsWorld World => Host.Current.Physics;

    public static Vector2 Gravity => World.Gravity;

    private static PhysicsQueries Queries => World.Queries;

    public static Hit? Ray(Vector2 from, Vector2 path, int? mask = null) =>
        path == Vector2.Zero ? null : Queries.First(Shape.Point(from), path, mask);

    public static int RayAll(Vector2 from, Vector2 path, List<Hit> hits, int? mask = null) =>
        Queries.All(Shape.Point(from), path, hits, path == Vector2.Zero ? 0 : mask);

    /// <summary>Casts a circle. A zero vector finds what overlaps the circle.</summary>
    public static Hit? CircleCast(Vector2 from, float radius, Vector2 path, int? mask = null) =>
        Queries.First(Shape.Circle(from, radius), path, mask);

    /// <inheritdoc cref="CircleCast"/>
    public static int CircleCastAll(Vector2 from, float radius, Vector2 path, List<Hit> hits, int? mask = null) =>
        Queries.All(Shape.Circle(from, radius), path, hits, mask);

    /// <summary>Casts an axis-aligned box. A zero vector finds what overlaps the box.</summary>
    public static Hit? BoxCast(Vector2 from, Vector2 size, Vector2 path, int? mask = null) =>
        Queries.First(Shape.Box(from, size), path, mask);

    /// <inheritdoc cref="BoxCast"/>
    public static int BoxCastAll(Vector2 from, Vector2 size, Vector2 path, List<Hit> hits, int? mask = null) =>
        Queries.All(Shape.Box(from, size), path, hits, mask);

    /// <summary>The first collider at a point.</summary>
    public static Collider? At(Vector2 point, int? mask = null) =>
        Queries.First(Shape.Point(point), Vector2.Zero, mask)?.Collider;

    public static int OverlapPoint(Vector2 point, List<Collider> found, int? mask = null) =>
        Queries.Overlaps(Shape.Point(point), found, mask);

    public static int OverlapCircle(Vector2 centre, float radius, List<Collider> found, int? mask = null) =>
        Queries.Overlaps(Shape.Circle(centre, radius), found, mask);

    public static int OverlapBox(Vector2 centre, Vector2 size, List<Collider> found, int? mask = null) =>
        Queries.Overlaps(Shape.Box(centre, size), found, mask);

    /// <summary>Finds the colliders in a box along a line, for beams and slashes.</summary>
    public static int OverlapLine(Vector2 from, Vector2 to, float width, List<Collider> found, int? mask = null) =>
        Queries.Overlaps(Shape.Line(from, to, width), found, mask);

    /// <summary>Finds the colliders that overlap a collider, except itself.</summary>
    public static int Overlap(Collider collider, List<Collider> found, int? mask = null) =>
        Queries.Overlaps(collider.Entry.Shape, found, mask, except: collider);

    /// <summary>Makes two colliders ignore each other for some seconds of physics time.</summary>
    public static void Ignore(Collider one, Collider other, float seconds) => World.Ignore(one, other, seconds);
}
