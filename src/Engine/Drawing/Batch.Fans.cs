using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>Draws a sector of a disc, such as the remaining time on a button.</summary>
    /// <param name="matrix">Transforms the area to the current space.</param>
    /// <param name="area">The bounds of the whole disc.</param>
    /// <param name="amount">From 0 to 1, clockwise. Negative values go counter-clockwise.</param>
    /// <param name="color">The colour of the sector.</param>
    /// <param name="start">The start angle in degrees, clockwise from the top.</param>
    public void Pie(in Matrix3x2 matrix, Bounds area, float amount, Color color, float start = 0)
    {
        uint bits = Bits(color);
        Look look = new(bits, bits, Paint.ELLIPSE | state.Common);

        if (Math.Abs(amount) >= 1)
            Quad(matrix * state.View, area, Corners.Whole, look);
        else if (amount != 0)
            Fan(matrix * state.View, area, Corners.Whole, start, amount, look);
    }

    /// <summary>Draws the part of a rectangle that a clock hand has passed.</summary>
    private void Fan(in Matrix3x2 full, Bounds area, in Corners texCoords, float start, float amount, in Look look)
    {
        Vector2 half = area.Size / 2;
        float corner = MathF.Atan2(half.X, half.Y);
        float from = start * MathF.PI / 180;
        float to = from + amount * MathF.Tau;
        float direction = Math.Sign(amount);
        float angle = from;

        Feather(full, area, texCoords, from, -direction, look);

        while (angle * direction < to * direction)
        {
            float next = NextCorner(angle, direction, corner);

            if (next * direction > to * direction)
                next = to;

            Triangle(full, area, texCoords, Rim(half, angle), Rim(half, next), look);
            angle = next;
        }

        Feather(full, area, texCoords, to, direction, look);
    }

    /// <summary>The first corner of the rectangle that the hand reaches after an angle.</summary>
    private static float NextCorner(float angle, float direction, float corner)
    {
        const float CLOSE = 1e-4f;
        float turn = MathF.Floor(angle / MathF.PI) * MathF.PI;
        float best = angle + direction * MathF.PI;

        for (int i = -1; i <= 1; i++)
        {
            float first = turn + i * MathF.PI + corner;
            float second = turn + (i + 1) * MathF.PI - corner;

            if ((first - angle) * direction > CLOSE && (best - first) * direction > 0)
                best = first;

            if ((second - angle) * direction > CLOSE && (best - second) * direction > 0)
                best = second;
        }

        return best;
    }

    /// <summary>The point where the hand crosses the rectangle's edge, relative to the centre.</summary>
    private static Vector2 Rim(Vector2 half, float angle)
    {
        (float x, float y) = MathF.SinCos(angle);
        float reach = MathF.Min(half.X / MathF.Max(MathF.Abs(x), 1e-6f), half.Y / MathF.Max(MathF.Abs(y), 1e-6f));
        return new Vector2(x, y) * reach;
    }

    private void Triangle(in Matrix3x2 full, Bounds area, in Corners texCoords, Vector2 a, Vector2 b, in Look look)
    {
        Vector2 middle = area.Centre;
        ref Vertex vertex = ref Take();
        vertex = new Vertex(Vector2.Transform(middle, full), texCoords.At(Vector2.Zero), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 1) = new Vertex(Vector2.Transform(middle + a, full), texCoords.At(a / area.Size), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 2) = new Vertex(Vector2.Transform(middle + b, full), texCoords.At(b / area.Size), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 3) = Unsafe.Add(ref vertex, 2);
    }

    /// <summary>Fades out the cut edge over a pixel, as no other step smooths it.</summary>
    private void Feather(in Matrix3x2 full, Bounds area, in Corners texCoords, float angle, float direction, in Look look)
    {
        float pixel = 1 / MathF.Max(new Vector2(full.M11, full.M12).Length(), 1e-6f);
        Vector2 rim = Rim(area.Size / 2, angle);
        Vector2 side = Vector2.Normalize(new Vector2(rim.Y, -rim.X)) * direction * pixel;
        Vector2 middle = area.Centre;
        const uint OPACITY = 0xFF000000;
        uint noFill = look.Fill & ~OPACITY;
        uint noEdge = look.Mode << 24 >> 24 == Paint.ELLIPSE ? look.Edge & ~OPACITY : look.Edge;

        ref Vertex vertex = ref Take();
        vertex = new Vertex(Vector2.Transform(middle, full), texCoords.At(Vector2.Zero), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 1) = new Vertex(Vector2.Transform(middle + rim, full), texCoords.At(rim / area.Size), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 2) = new Vertex(Vector2.Transform(middle + rim + side, full), texCoords.At((rim + side) / area.Size), noFill, noEdge, look.Mode);
        Unsafe.Add(ref vertex, 3) = new Vertex(Vector2.Transform(middle + side, full), texCoords.At(side / area.Size), noFill, noEdge, look.Mode);
    }

    /// <summary>The part of a page or shape below a rectangle.</summary>
    private readonly record struct Corners(float Left, float Top, float Right, float Bottom)
    {
        public static readonly Corners Whole = new(0, 0, 65535, 65535);

        /// <summary>The texture coordinates of a position relative to the centre, from -0.5 to 0.5, y up.</summary>
        public uint At(Vector2 place)
        {
            float x = Left + (Right - Left) * Math.Clamp(place.X + 0.5f, 0, 1);
            float y = Top + (Bottom - Top) * Math.Clamp(0.5f - place.Y, 0, 1);
            return (uint)x | (uint)y << 16;
        }
    }
}
