using System.Numerics;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>A sprite whose box fills the area; its borders keep their size, its middle is stretched.</summary>
    public void NineSlice(Sprite sprite, in Matrix3x2 matrix, Bounds area, Color tint, float flash = 0, bool isGlow = false) =>
        Slices(sprite, matrix, area, PictureWithBorders(sprite, area), new Look(Bits(tint), Flash(flash), HowOf(sprite, isGlow)));

    /// <summary>A part of a sprite that fills the area when the amount is 1. It is cut, never squeezed.</summary>
    /// <param name="sprite">With borders it is stretched like <see cref="NineSlice"/>.</param>
    /// <param name="matrix">From the area to the current space.</param>
    /// <param name="area">What the whole picture fills.</param>
    /// <param name="amount">0 to 1.</param>
    /// <param name="way">From where it grows.</param>
    /// <param name="tint">Multiplies the picture's colours.</param>
    /// <param name="start">Where a clock begins, in degrees clockwise from the top.</param>
    public void Filled(Sprite sprite, in Matrix3x2 matrix, Bounds area, float amount, FillWay way, Color tint, float start = 0)
    {
        amount = Math.Clamp(amount, 0, 1);

        if (amount == 0)
            return;

        Look look = new(Bits(tint), 0, HowOf(sprite, isGlow: false));

        if (way >= FillWay.Clockwise && amount < 1)
        {
            Corners spots = new(sprite.Left, sprite.Top, sprite.Right, sprite.Bottom);
            Fan(matrix * state.View, PictureArea(sprite, area), spots, start, way == FillWay.Clockwise ? amount : -amount, look);
            return;
        }

        // The picture may hang over its box: what is cut away starts at the box, what is whole keeps its fringe.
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

    /// <summary>Borders are drawn at their own size, so what hangs over the box is too.</summary>
    private Bounds PictureWithBorders(Sprite sprite, Bounds area)
    {
        if (sprite.Slice.IsEmpty)
            return PictureArea(sprite, area);

        Borders margin = sprite.Margin;
        return new Bounds(
            area.Min - new Vector2(margin.Left, margin.Bottom) * state.ArtUnit,
            area.Max + new Vector2(margin.Right, margin.Top) * state.ArtUnit);
    }

    private void Slices(Sprite sprite, in Matrix3x2 matrix, Bounds area, Bounds shown, in Look look)
    {
        Bounds picture = PictureWithBorders(sprite, area);
        Borders slice = sprite.Slice;
        Borders margin = sprite.Margin;
        Matrix3x2 full = matrix * state.View;
        Span<Vector2> across = stackalloc Vector2[4];
        Span<Vector2> down = stackalloc Vector2[4];

        Cuts(across, picture.Left, picture.Right, sprite.Left, sprite.Right,
            Border(slice.Left, margin.Left), Border(slice.Right, margin.Right), sprite.Size.X);
        Cuts(down, picture.Top, picture.Bottom, sprite.Top, sprite.Bottom,
            Border(slice.Top, margin.Top), Border(slice.Bottom, margin.Bottom), sprite.Size.Y);

        for (int row = 0; row < 3; row++)
        {
            Vector2 top = down[row];
            Vector2 bottom = down[row + 1];

            if (!Shorten(ref bottom, ref top, shown.Bottom, shown.Top))
                continue;

            for (int column = 0; column < 3; column++)
            {
                Vector2 left = across[column];
                Vector2 right = across[column + 1];

                if (Shorten(ref left, ref right, shown.Left, shown.Right))
                    Patch(full, new Bounds(new(left.X, bottom.X), new(right.X, top.X)), left.Y, top.Y, right.Y, bottom.Y, look);
            }
        }
    }

    private static float Border(float slice, float margin) => slice == 0 ? 0 : slice + margin;

    /// <summary>Where the lines between borders and middle lie, each with its place on the page.</summary>
    private void Cuts(Span<Vector2> cuts, float from, float to, float fromSpot, float toSpot, float border, float endBorder, float size)
    {
        float unit = state.ArtUnit;
        float length = Math.Abs(to - from);
        float way = Math.Sign(to - from);

        // A picture smaller than its own borders shrinks them alike.
        if ((border + endBorder) * unit > length)
            unit = length / (border + endBorder);

        cuts[0] = new Vector2(from, fromSpot);
        cuts[1] = new Vector2(from + way * border * unit, fromSpot + (toSpot - fromSpot) * border / size);
        cuts[2] = new Vector2(to - way * endBorder * unit, toSpot - (toSpot - fromSpot) * endBorder / size);
        cuts[3] = new Vector2(to, toSpot);
    }

    /// <summary>Cuts a piece of a line to what is shown; false if nothing is left.</summary>
    private static bool Shorten(ref Vector2 low, ref Vector2 high, float from, float to)
    {
        Vector2 start = low;
        Vector2 way = high - low;

        if (way.X <= 0 || high.X <= from || low.X >= to)
            return false;

        if (low.X < from)
            low = start + way * ((from - start.X) / way.X);

        if (high.X > to)
            high = start + way * ((to - start.X) / way.X);

        return true;
    }
}
