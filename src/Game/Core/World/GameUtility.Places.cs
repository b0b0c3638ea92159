using System.Numerics;

namespace Game.Core;

public static partial class GameUtility
{
    private const int MaxTries = 1000;

    /// <summary>After this many rejected points in a row, a point close to others is accepted.</summary>
    private const int MaxRejections = 11;

    /// <summary>A random point on a circle that no solid covers. If all points are covered, returns any of them.</summary>
    public static Vector2 GetRandomPositionByRaycast(Vector2 start, float radius)
    {
        Vector2 candidate = start;

        for (int i = 0; i < MaxTries; i++)
        {
            Vector2 drawn = Dice.InDisc;
            candidate = drawn == Vector2.Zero ? start : start + Vector2.Normalize(drawn) * radius;

            if (Physics.At(candidate) == null)
                break;
        }

        return candidate;
    }

    /// <inheritdoc cref="GetRandomPositionByRaycast"/>
    public static Vector2 GetRandomPositionWithRaycast(Vector2 start, float radius) => GetRandomPositionByRaycast(start, radius);

    /// <summary>
    /// Random points in a rectangle that keep a distance from each other and avoid the layers of the mask, as far
    /// as there is room.
    /// </summary>
    public static List<Vector2> GetRandomPositionWithoutOverlapping(
        Vector2 starting, Vector2 size, float distanceBetweenPosition, int positionNumber, int? ignoreMask = null)
    {
        List<Vector2> places = [];
        int tries = 0;

        while (places.Count < positionNumber)
        {
            var candidate = new Vector2(Dice.Range(-size.X / 2, size.X / 2), Dice.Range(-size.Y / 2, size.Y / 2)) + starting;
            tries++;

            bool isFirst = places.Count == 0;
            bool isClose = places.Exists(place => Vector2.Distance(place, candidate) <= distanceBetweenPosition);
            bool isCovered = !isFirst && ignoreMask is { } mask && IsOverlapPoint(candidate, mask);

            // Accepts a covered point when everything is covered.
            if (isClose ? tries < MaxRejections : isCovered && tries < MaxTries)
                continue;

            places.Add(candidate);

            if (!isFirst)
                tries = 0;
        }

        return places;
    }

    public static bool IsOverlapPoint(Vector2 point, int mask) => Physics.At(point, mask) != null;

    /// <summary>The point where a ray hits the ground, or its origin if it does not.</summary>
    public static Vector2 GetPositionImpactRaycast(Vector2 point, Vector2 dir, float distance, int ground) =>
        dir == Vector2.Zero ? Vector2.Zero : Physics.Ray(point, Vector2.Normalize(dir) * distance, ground)?.Point ?? Vector2.Zero;
}
