/*
 * Tests ShapeCast with random pairs of boxes, circles and lines by comparing its answer with plain
 * overlap checks along the path. After puts the moving shape at a part of its path, and Grown
 * widens the resting one so that a mere touch counts as an overlap.
 */
using System.Numerics;
using CsCheck;

namespace Engine.Tests;

public sealed class ShapeTests
{
    private static readonly Gen<Vector2> Place = Gen.Select(Gen.Float[-5, 5], Gen.Float[-5, 5], (x, y) => new Vector2(x, y));

    private static readonly Gen<Shape> AnyShape = Gen.OneOf(
        Gen.Select(Place, Gen.Float[0.2f, 4], Gen.Float[0.2f, 4], (centre, wide, high) => Shape.Box(centre, new Vector2(wide, high))),
        Gen.Select(Place, Gen.Float[0.1f, 2], Shape.Circle),
        Gen.Select(Place, Place, Gen.Float[0.1f, 1], Shape.Line));

    /// <summary>Whatever moves towards whatever: they never overlap before the answer, and touch where it says.</summary>
    [Fact]
    public void Cast_ends_exactly_where_the_shapes_begin_to_overlap() =>
        Gen.Select(AnyShape, Place.Where(path => path.Length() > 1e-4f), AnyShape).Sample((moving, path, still) =>
        {
            // The answer is a fraction of the path, where 1 is its end. Without a meeting it
            // becomes infinity, so an overlap at any sampled part fails the sample.
            float first = ShapeCast.Meet(moving, path, still, out ShapeCast cast) ? cast.At : float.PositiveInfinity;

            for (float part = 0; part <= 1; part += 0.01f)
                if (first > part + 0.001f && ShapeCast.Overlap(After(moving, path, part), still))
                    return false;

            // Shapes that just touch may miss each other by rounding, hence the margin of 0.01
            // around the resting one.
            return first > 1 || ShapeCast.Overlap(After(moving, path, first), Grown(still));
        }, iter: 20_000);

    private static Shape After(Shape shape, Vector2 path, float part) => shape.MovedTo(shape.Centre + path * part);

    private static Shape Grown(Shape shape)
    {
        const float MARGIN = 0.01f;

        if (shape.Radius > 0)
            return Shape.Circle(shape.Centre, shape.Radius + MARGIN);

        if (!shape.IsLine)
            return Shape.Box(shape.Centre, shape.Half * 2 + new Vector2(MARGIN * 2));

        // The normal turned by a quarter points along the line, so the line grows at both ends as
        // well as in width.
        Vector2 half = shape.Half + new Vector2(shape.Normal.Y, -shape.Normal.X) * MARGIN;
        return Shape.Line(shape.Centre - half, shape.Centre + half, (shape.HalfWidth + MARGIN) * 2);
    }
}
