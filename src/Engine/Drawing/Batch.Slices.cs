using System.Numerics;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>Draws a sprite whose box fills the area. Its borders keep their size, and the middle is stretched.</summary>
    /// <remarks>If only two opposite sides have borders, the whole picture is scaled to fill the other direction.</remarks>
    public void NineSlice(Sprite sprite, in Matrix3x2 matrix, Bounds area, Color tint, float flash = 0, bool isGlow = false) =>
        Slices(sprite, matrix, area, PictureWithBorders(sprite, area), new Look(Bits(tint), Flash(flash), ModeOf(sprite, isGlow)));

    /// <summary>Draws part of a sprite that would fill the area at an amount of 1. The rest is cut off.</summary>
    /// <param name="sprite">The sprite. If it has borders, it is stretched like <see cref="NineSlice"/>.</param>
    /// <param name="matrix">Transforms the area to the current space.</param>
    /// <param name="area">The area of the whole picture.</param>
    /// <param name="amount">The visible share, from 0 to 1.</param>
    /// <param name="way">The direction in which the picture is filled.</param>
    /// <param name="tint">Multiplied with the picture's colours.</param>
    /// <param name="start">The start angle of a clockwise fill, in degrees clockwise from the top.</param>
    public void Filled(Sprite sprite, in Matrix3x2 matrix, Bounds area, float amount, FillWay way, Color tint, float start = 0)
    {
        amount = Math.Clamp(amount, 0, 1);

        if (amount == 0)
            return;

        Look look = new(Bits(tint), 0, ModeOf(sprite, isGlow: false));

        if (way >= FillWay.Clockwise && amount < 1)
        {
            Corners texCoords = new(sprite.Left, sprite.Top, sprite.Right, sprite.Bottom);
            Fan(matrix * state.View, PictureArea(sprite, area), texCoords, start, way == FillWay.Clockwise ? amount : -amount, look);
            return;
        }

        // The picture may be larger than its box. The cut starts at the box; uncut sides keep the excess.
        Bounds shown = PictureWithBorders(sprite, area);
        Vector2 filled = area.Size * amount;

        if (amount < 1)
            shown = way switch
            {
                FillWay.Right => shown with { Max = shown.Max with { X = area.Left + filled.X } },
                FillWay.Left => shown with { Min = shown.Min with { X = area.Right - filled.X } },
                FillWay.Up => shown with { Max = shown.Max with { Y = area.Bottom + filled.Y } },
                _ => shown with { Min = shown.Min with { Y = area.Top - filled.Y } },
            };

        Slices(sprite, matrix, area, shown, look);
    }

    /// <summary>The part outside the box belongs to the borders, so it has their scale.</summary>
    private Bounds PictureWithBorders(Sprite sprite, Bounds area)
    {
        if (sprite.Slice.IsEmpty)
            return PictureArea(sprite, area);

        Borders margin = sprite.Margin;
        float unit = BorderUnit(sprite, area.Size);
        return new Bounds(area.Min - new Vector2(margin.Left, margin.Bottom) * unit, area.Max + new Vector2(margin.Right, margin.Top) * unit);
    }

    /// <summary>The length of an art unit in the borders. It is the same in both directions, so that round corners stay round.</summary>
    private float BorderUnit(Sprite sprite, Vector2 size)
    {
        Borders slice = sprite.Slice;
        Vector2 borders = new(slice.Left + slice.Right, slice.Top + slice.Bottom);
        float unit = borders.Y == 0 ? size.Y / sprite.BoxSize.Y : borders.X == 0 ? size.X / sprite.BoxSize.X : state.ArtUnit;

        // Where the borders have no room, all of them shrink.
        if (borders.X * unit > size.X)
            unit = size.X / borders.X;
        if (borders.Y * unit > size.Y)
            unit = size.Y / borders.Y;

        return unit;
    }

    private void Slices(Sprite sprite, in Matrix3x2 matrix, Bounds area, Bounds shown, in Look look)
    {
        Bounds picture = PictureWithBorders(sprite, area);
        Borders slice = sprite.Slice;
        Borders margin = sprite.Margin;
        Matrix3x2 full = matrix * state.View;
        Span<Stretch> across = stackalloc Stretch[3];
        Span<Stretch> down = stackalloc Stretch[3];

        float unit = BorderUnit(sprite, area.Size);

        Cut(across, new Stretch(new(picture.Left, sprite.Left), new(picture.Right, sprite.Right)),
            Border(slice.Left, margin.Left), Border(slice.Right, margin.Right), sprite.Size.X, unit);
        Cut(down, new Stretch(new(picture.Top, sprite.Top), new(picture.Bottom, sprite.Bottom)),
            Border(slice.Top, margin.Top), Border(slice.Bottom, margin.Bottom), sprite.Size.Y, unit);

        foreach (Stretch row in down)
        {
            (Vector2 top, Vector2 bottom) = row;

            if (!Shorten(ref bottom, ref top, shown.Bottom, shown.Top))
                continue;

            foreach (Stretch column in across)
            {
                (Vector2 left, Vector2 right) = column;

                if (Shorten(ref left, ref right, shown.Left, shown.Right))
                    Patch(full, new Bounds(new(left.X, bottom.X), new(right.X, top.X)), left.Y, top.Y, right.Y, bottom.Y, look);
            }
        }
    }

    private static float Border(float slice, float margin) => slice == 0 ? 0 : slice + margin;

    /// <summary>Divides a length into border, middle and border.</summary>
    private static void Cut(Span<Stretch> pieces, Stretch whole, float border, float endBorder, float size, float unit)
    {
        (Vector2 start, Vector2 end) = whole;
        float length = Math.Abs(end.X - start.X);
        float texCoordPerPixel = (end.Y - start.Y) / size;

        Vector2 step = new(Math.Sign(end.X - start.X) * unit, texCoordPerPixel);
        Vector2 first = start + step * border;
        Vector2 last = end - step * endBorder;

        // A compressed middle would be blurred. A part of it looks the same, as it is made to be stretched.
        float room = (length - (border + endBorder) * unit) / unit;
        float spare = Math.Max(size - border - endBorder - room, 0) / 2 * texCoordPerPixel;
        bool isStretched = border + endBorder > 0;

        pieces[0] = new Stretch(start, first);
        pieces[1] = isStretched ? new Stretch(first + new Vector2(0, spare), last - new Vector2(0, spare)) : new Stretch(first, last);
        pieces[2] = new Stretch(last, end);
    }

    /// <summary>Clips a piece to the visible range. Returns false if nothing is left.</summary>
    private static bool Shorten(ref Vector2 low, ref Vector2 high, float from, float to)
    {
        Vector2 start = low;
        Vector2 size = high - low;

        if (size.X <= 0 || high.X <= from || low.X >= to)
            return false;

        if (low.X < from)
            low = start + size * ((from - start.X) / size.X);

        if (high.X > to)
            high = start + size * ((to - start.X) / size.X);

        return true;
    }

    /// <summary>A piece of a length. Each end has a position and a texture coordinate.</summary>
    private readonly record struct Stretch(Vector2 Start, Vector2 End);
}
