using SkiaSharp;
using Svg.Skia;

namespace Content.Art;

/// <summary>Renders a part and crops it.</summary>
internal static class PartPainter
{
    /// <summary>Transparent pixels around a sprite, which keep its edges smooth when it is rotated or scaled.</summary>
    public const int FRINGE = 2;

    // The resolution of the first rendering, which finds the bounds of a part, and how far the part may extend beyond its drawing.
    private const float Glance = 0.25f;
    private const int Overhang = 120;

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

        Joining joining = part.Joining == Joining.WherePainted ? SidesPaintedOver(canvas, box) : part.Joining;
        return Cut(canvas, area, part.Box is null ? area : box, joining);
    }

    private static Picture Cut(Canvas canvas, SKRectI area, SKRectI box, Joining joining)
    {
        bool left = joining.HasFlag(Joining.Left), top = joining.HasFlag(Joining.Top);
        bool right = joining.HasFlag(Joining.Right), bottom = joining.HasFlag(Joining.Bottom);

        var cut = new SKRectI(
            left ? box.Left : area.Left - FRINGE,
            top ? box.Top : area.Top - FRINGE,
            right ? box.Right : area.Right + FRINGE,
            bottom ? box.Bottom : area.Bottom + FRINGE);

        var bleed = new SKRectI(left ? FRINGE : 0, top ? FRINGE : 0, right ? FRINGE : 0, bottom ? FRINGE : 0);
        return canvas.Cut(cut, bleed, joining == Joining.Endless);
    }

    private static SKRect? FindPainted(SKPicture drawing, SKRect view)
    {
        view.Inflate(Overhang, Overhang);
        using Canvas canvas = new(PixelsOf(view, SKPoint.Empty, Glance), Glance, SKPoint.Empty);
        canvas.Draw(drawing);
        SKRectI area = canvas.FindPainted();

        if (area.IsEmpty)
            return null;

        // Two pixels more, as a line that only touches the next pixel is not visible in the coarse rendering.
        return new SKRect((area.Left - 2) / Glance, (area.Top - 2) / Glance, (area.Right + 2) / Glance, (area.Bottom + 2) / Glance);
    }

    private static SKRectI PixelsOf(SKRect area, SKPoint origin, float scale) => new(
        (int)MathF.Floor((area.Left - origin.X) * scale),
        (int)MathF.Floor((area.Top - origin.Y) * scale),
        (int)MathF.Ceiling((area.Right - origin.X) * scale),
        (int)MathF.Ceiling((area.Bottom - origin.Y) * scale));

    // A half-covered pixel at the end would show as a pale line between adjacent pictures.
    private static SKRectI WholePixelsOf(SKRect box, float scale) =>
        SKRectI.Create((int)(box.Width * scale), (int)(box.Height * scale));

    private static Joining SidesPaintedOver(Canvas canvas, SKRectI box)
    {
        Joining joining = Joining.None;
        Check(Joining.Left, Column(box.Left), Column(box.Left - 2));
        Check(Joining.Top, Row(box.Top), Row(box.Top - 2));
        Check(Joining.Right, Column(box.Right - 1), Column(box.Right + 1));
        Check(Joining.Bottom, Row(box.Bottom - 1), Row(box.Bottom + 1));
        return joining;

        void Check(Joining side, SKRectI inside, SKRectI outside)
        {
            // Half of an outline's width is outside the edge.
            if (canvas.Coverage(inside) > 0.25f && canvas.Coverage(outside) < 0.1f)
                joining |= side;
        }

        SKRectI Column(int x) => new(x, box.Top, x + 1, box.Bottom);
        SKRectI Row(int y) => new(box.Left, y, box.Right, y + 1);
    }
}
