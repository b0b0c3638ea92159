/*
 * Answers casts and overlap queries in two steps: the world yields colliders whose bounds overlap
 * the searched area, then ShapeCast tests the exact shapes. First keeps only the best hit, while
 * All and Overlaps build sorted lists through Insert.
 */
using System.Numerics;

namespace Engine;

/// <summary>Overlap and cast queries. Results are per collider, ordered by distance, then by id.</summary>
internal sealed class PhysicsQueries(PhysicsWorld world)
{
    private readonly List<Hit> overlaps = [];

    public Hit? First(in Shape moving, Vector2 path, int? mask)
    {
        Hit? first = null;

        foreach (ColliderEntry entry in world.Find(Along(moving, path), mask ?? world.DefaultMask))
            if (Meets(moving, path, entry, out Hit hit) && (first is not { } best || IsBefore(hit, best)))
                first = hit;

        return first;
    }

    public int All(in Shape moving, Vector2 path, List<Hit> hits, int? mask)
    {
        hits.Clear();

        // Only null selects the default layers. A mask of 0 finds nothing, which RayAll uses for a
        // zero path.
        foreach (ColliderEntry entry in world.Find(Along(moving, path), mask ?? world.DefaultMask))
            if (Meets(moving, path, entry, out Hit hit))
                Insert(hits, hit);

        return hits.Count;
    }

    /// <summary>Distances are measured from the centre of the area.</summary>
    public int Overlaps(in Shape area, List<Collider> found, int? mask, Collider? except = null)
    {
        overlaps.Clear();

        foreach (ColliderEntry entry in world.Find(area.Bounds, mask ?? world.DefaultMask))
        {
            if (entry.Collider == except || !ShapeCast.Overlap(area, entry.Shape))
                continue;

            Vector2 nearest = entry.Shape.NearestTo(area.Centre);
            Insert(overlaps, new Hit(entry.Collider, nearest, Vector2.Zero, Vector2.Distance(nearest, area.Centre)));
        }

        found.Clear();
        foreach (Hit hit in overlaps)
            found.Add(hit.Collider);

        return found.Count;
    }

    /// <summary>
    /// Joins the bounds at both ends of the straight path, so everything passed in between is
    /// searched too.
    /// </summary>
    private static Bounds Along(in Shape moving, Vector2 path) => moving.Bounds.Including(moving.Bounds.MovedBy(path));

    private static bool Meets(in Shape moving, Vector2 path, ColliderEntry entry, out Hit hit)
    {
        if (!ShapeCast.Meet(moving, path, entry.Shape, out ShapeCast cast))
        {
            hit = default;
            return false;
        }

        Vector2 point = entry.Shape.NearestTo(moving.Centre + path * cast.At);
        // At is a share of the path: 0.25 on a path of length 10 gives a distance of 2.5.
        hit = new Hit(entry.Collider, point, cast.Normal, path.Length() * cast.At);
        return true;
    }

    /// <summary>
    /// Needs a sorted list and keeps it sorted by walking back from the end past the hits that come
    /// later.
    /// </summary>
    private static void Insert(List<Hit> hits, in Hit hit)
    {
        int place = hits.Count;
        while (place > 0 && IsBefore(hit, hits[place - 1]))
            place--;

        hits.Insert(place, hit);
    }

    /// <summary>
    /// Casts that start inside several colliders give 0 for each, so the lower id decides, not the
    /// search order.
    /// </summary>
    private static bool IsBefore(in Hit hit, in Hit other) =>
        hit.Distance < other.Distance
        || (hit.Distance == other.Distance && hit.Collider.Entry.Id < other.Collider.Entry.Id);
}
