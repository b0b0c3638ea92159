using SkiaSharp;

namespace Content.Art;

/// <summary>
/// Finds the holes that nobody meant. Where two shapes of one path overlap and run in opposite directions, neither is painted.
/// </summary>
internal static class LostOverlap
{
    private const int Side = 400;

    /// <summary>The pixels that may differ along the edges of shapes.</summary>
    private const int Tolerance = 8;

    public static bool IsIn(SKPath path)
    {
        SKPath[] shapes = [.. ShapesOf(path)];
        if (shapes.Length < 2 || path.Bounds is not { Width: > 0, Height: > 0 } bounds)
            return false;

        byte[] together = Paint([path], bounds);
        byte[] oneByOne = Paint(shapes, bounds);
        return together.Zip(oneByOne).Count(static pixel => pixel.First != pixel.Second) > Tolerance;
    }

    private static IEnumerable<SKPath> ShapesOf(SKPath path)
    {
        using SKPathMeasure outline = new(path, forceClosed: true);
        do
        {
            using SKPathBuilder shape = new();
            if (outline.GetSegment(0, outline.Length, shape, startWithMoveTo: true))
                yield return shape.Detach();
        }
        while (outline.NextContour());
    }

    private static byte[] Paint(SKPath[] paths, SKRect bounds)
    {
        using SKBitmap picture = new(Side, Side, SKColorType.Alpha8, SKAlphaType.Premul);
        using SKCanvas canvas = new(picture);
        using SKPaint paint = new() { IsAntialias = false };
        canvas.Clear();
        canvas.Scale(Side / bounds.Width, Side / bounds.Height);
        canvas.Translate(-bounds.Left, -bounds.Top);
        foreach (SKPath path in paths)
            canvas.DrawPath(path, paint);
        return picture.Bytes;
    }
}
