using System.Numerics;

namespace Engine;

/// <summary>
/// Moves one shape until it hits another one. The moving shape is reduced to a point while the other grows by its
/// size. The path of that point is then clipped by one pair of parallel sides after the other.
/// </summary>
internal ref struct ShapeCast
{
    /// <summary>Shapes that overlap by less than this do not collide.</summary>
    private const float Tolerance = 0.0005f;

    private float leaves = 1;

    private ShapeCast(Vector2 path) => Path = path;

    private Vector2 Path { get; }

    /// <summary>The share of the path before the hit, from 0 to 1. 0 when the shapes overlap at the start.</summary>
    public float At { get; private set; }

    /// <summary>The normal of the side that was hit. If the shapes overlap at the start, the reversed direction.</summary>
    public Vector2 Normal { get; private set; }

    public static bool Overlap(in Shape one, in Shape other) => Meet(one, Vector2.Zero, other, out _);

    public static bool Meet(in Shape moving, Vector2 path, in Shape still, out ShapeCast cast)
    {
        cast = new ShapeCast(path);
        Vector2 from = moving.Centre - still.Centre;

        if (!cast.MeetsRounded(moving, from, still))
            return false;

        if (cast.Normal == Vector2.Zero && path.LengthSquared() > 0)
            cast.Normal = -Vector2.Normalize(path);

        return true;
    }

    private bool MeetsRounded(in Shape moving, Vector2 from, in Shape still)
    {
        float radius = moving.Radius + still.Radius;

        if (radius == 0)
            return MeetsSides(moving, from, still);

        if (!moving.IsLine && !still.IsLine)
            return MeetsRoundedBox(from, Path, moving.Half + still.Half, radius);

        // In a coordinate system with the line on the x axis, a circle and a line form a box with round corners.
        Shape line = still.IsLine ? still : moving;
        Vector2 up = line.Normal;
        Vector2 right = new(up.Y, -up.X);
        Vector2 half = new(line.Half.Length(), line.HalfWidth);

        if (!MeetsRoundedBox(Flat(from), Flat(Path), half, radius))
            return false;

        Normal = right * Normal.X + up * Normal.Y;
        return true;

        Vector2 Flat(Vector2 vector) => new(Vector2.Dot(vector, right), Vector2.Dot(vector, up));
    }

    private bool MeetsSides(in Shape moving, Vector2 from, in Shape still) =>
        Cut(Vector2.UnitX, from, Path, moving.Reach(Vector2.UnitX) + still.Reach(Vector2.UnitX))
        && Cut(Vector2.UnitY, from, Path, moving.Reach(Vector2.UnitY) + still.Reach(Vector2.UnitY))
        && (!moving.IsLine || CutAlong(moving, moving, from, still))
        && (!still.IsLine || CutAlong(still, moving, from, still));

    private bool CutAlong(in Shape line, in Shape moving, Vector2 from, in Shape still)
    {
        Vector2 up = line.Normal;
        Vector2 right = new(up.Y, -up.X);

        return Cut(up, from, Path, moving.Reach(up) + still.Reach(up))
            && Cut(right, from, Path, moving.Reach(right) + still.Reach(right));
    }

    private bool MeetsRoundedBox(Vector2 from, Vector2 path, Vector2 half, float radius)
    {
        if (!Cut(Vector2.UnitX, from, path, half.X + radius) || !Cut(Vector2.UnitY, from, path, half.Y + radius))
            return false;

        Vector2 point = from + path * At;
        Vector2 corner = Vector2.Clamp(point, -half, half);
        Vector2 beyond = point - corner;

        // A cast that enters through a straight side or starts inside is a hit. At a corner, only the corner's circle counts.
        return beyond.X == 0 || beyond.Y == 0 || beyond.LengthSquared() <= radius * radius
            || MeetsCircle(from - corner, path, radius);
    }

    private bool MeetsCircle(Vector2 from, Vector2 path, float radius)
    {
        float speed = path.LengthSquared();
        float towards = -Vector2.Dot(from, path);
        float missing = from.LengthSquared() - radius * radius;
        float root = towards * towards - speed * missing;

        if (towards <= 0 || root < 0)
            return false;

        At = (towards - MathF.Sqrt(root)) / speed;
        Normal = (from + path * At) / radius;
        return At <= 1;
    }

    /// <summary>Clips the path to the range between two parallel sides at equal distance from the origin.</summary>
    private bool Cut(Vector2 axis, Vector2 from, Vector2 path, float half)
    {
        float start = Vector2.Dot(from, axis);
        float speed = Vector2.Dot(path, axis);

        if (MathF.Abs(speed) < 1e-9f)
            return MathF.Abs(start) <= half - Tolerance;

        float towards = MathF.Sign(speed);
        float enters = (-half * towards - start) / speed;
        leaves = MathF.Min(leaves, (half * towards - start) / speed);

        if (enters >= At)
        {
            At = enters;
            Normal = axis * -towards;
        }

        return At <= leaves && leaves >= 0;
    }
}
