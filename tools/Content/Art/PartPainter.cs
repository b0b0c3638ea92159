using SkiaSharp;
using Svg.Skia;

namespace Content.Art;

/// <summary>Paints a part and cuts it out.</summary>
internal static class PartPainter
{
    /// <summary>Empty pixels round a sprite, which keep its edges smooth when it is turned or scaled.</summary>
    public const int FRINGE = 2;

    // How coarse the first look is that finds out where a part lies, and how far it may hang out of its drawing.
    private const float GLANCE = 0.25f;
    private const int OVERHANG = 120;

    public static Picture Paint(Part part)
    {
        using var svg = new SKSvg();

        if (svg.FromSvg(part.Svg) is not { } drawing || FindPainted(drawing, part.View) is not { } painted)
            return Picture.Empty;

        SKPoint origin = part.Box?.Location ?? SKPoint.Empty;
        SKRectI box = WholePixelsOf(part.Box ?? SKRect.Empty, part.Scale);
        SKRectI room = part.Joining == Joining.Endless ? box : PixelsOf(painted, origin, part.Scale);
        using Canvas canvas = new(room, part.Scale, origin);
        canvas.Draw(drawing);

        SKRectI area = canvas.FindPainted();

        if (area.IsEmpty)
            return Picture.Empty;

        Sides joined = part.Joining == Joining.None ? default : JoinedSides(canvas, part.Joining, box);
        return canvas.Cut(joined.Extend(area, FRINGE), joined.Bleed(FRINGE), part.Joining == Joining.Endless);
    }

    private static SKRect? FindPainted(SKPicture drawing, SKRect view)
    {
        view.Inflate(OVERHANG, OVERHANG);
        using Canvas canvas = new(PixelsOf(view, SKPoint.Empty, GLANCE), GLANCE, SKPoint.Empty);
        canvas.Draw(drawing);
        SKRectI area = canvas.FindPainted();

        if (area.IsEmpty)
            return null;

        // Two pixels more, as a line that hardly touches the next one leaves no trace there.
        return new SKRect((area.Left - 2) / GLANCE, (area.Top - 2) / GLANCE, (area.Right + 2) / GLANCE, (area.Bottom + 2) / GLANCE);
    }

    private static SKRectI PixelsOf(SKRect area, SKPoint origin, float scale) => new(
        (int)MathF.Floor((area.Left - origin.X) * scale),
        (int)MathF.Floor((area.Top - origin.Y) * scale),
        (int)MathF.Ceiling((area.Right - origin.X) * scale),
        (int)MathF.Ceiling((area.Bottom - origin.Y) * scale));

    // Half a pixel at the end would show as a pale line where pictures join.
    private static SKRectI WholePixelsOf(SKRect box, float scale) =>
        SKRectI.Create((int)(box.Width * scale), (int)(box.Height * scale));

    private static Sides JoinedSides(Canvas canvas, Joining joining, SKRectI box)
    {
        bool Joins(Joining along, SKRectI inside, SKRectI outside) =>
            joining == Joining.Endless
            || joining.HasFlag(along)
            || (joining == Joining.WherePainted && canvas.Coverage(inside) > 0.25f && canvas.Coverage(outside) < 0.1f);

        return new Sides(
            Joins(Joining.Sideways, Column(box.Left), Column(box.Left - 2)) ? box.Left : null,
            Joins(Joining.UpAndDown, Row(box.Top), Row(box.Top - 2)) ? box.Top : null,
            Joins(Joining.Sideways, Column(box.Right - 1), Column(box.Right + 1)) ? box.Right : null,
            Joins(Joining.UpAndDown, Row(box.Bottom - 1), Row(box.Bottom + 1)) ? box.Bottom : null);

        SKRectI Column(int x) => new(x, box.Top, x + 1, box.Bottom);
        SKRectI Row(int y) => new(box.Left, y, box.Right, y + 1);
    }

    /// <summary>The sides on which a picture ends exactly at its box and goes on in its neighbour.</summary>
    private readonly record struct Sides(int? Left, int? Top, int? Right, int? Bottom)
    {
        public SKRectI Extend(SKRectI area, int fringe) => new(
            Left ?? area.Left - fringe,
            Top ?? area.Top - fringe,
            Right ?? area.Right + fringe,
            Bottom ?? area.Bottom + fringe);

        public SKRectI Bleed(int size) => new(
            Left is null ? 0 : size,
            Top is null ? 0 : size,
            Right is null ? 0 : size,
            Bottom is null ? 0 : size);
    }
}
