using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>The maximum length of a mitred corner, as a multiple of half the line width.</summary>
    private const float LongestMitre = 2.5f;

    /// <summary>Draws a line with round ends through any number of points.</summary>
    /// <param name="matrix">Transforms the points to the current space.</param>
    /// <param name="points">The points in order. Fewer than two draw nothing.</param>
    /// <param name="width">The width in the units of the points.</param>
    /// <param name="color">The colour inside.</param>
    /// <param name="rim">The colour of both edges. By default the same as inside.</param>
    /// <param name="rimShare">The share of the width that the edges take.</param>
    /// <param name="isGlow">Whether to use additive blending.</param>
    public void Line(
        in Matrix3x2 matrix, ReadOnlySpan<Vector2> points, float width, Color color, Color? rim = null, float rimShare = 0.4f, bool isGlow = false)
    {
        Matrix3x2 full = matrix * state.View;
        // The shader fades out half a pixel on each side.
        float half = width * new Vector2(full.M11, full.M12).Length() / 2 + 0.5f;
        uint paint = Paint.STROKE | Paint.Rim(1 - rimShare) | (isGlow ? Paint.GLOW : 0) | state.Common;
        Look look = new(Bits(color), Bits(rim ?? color), paint);
        Strip strip = new(full, points, half);

        if (!strip.MoveNext())
            return;

        Cap(strip.From, -strip.Direction * half, look);

        do
        {
            Piece(strip, TexCoord(0.5f, 0), TexCoord(0.5f, 0), TexCoord(0.5f, 1), TexCoord(0.5f, 1), look);
        }
        while (strip.MoveNext());

        Cap(strip.To, strip.Direction * half, look);
    }

    /// <summary>Draws a picture along any number of points, for beams, trails and scarves.</summary>
    /// <param name="sprite">The picture. Its left end is at the first point.</param>
    /// <param name="matrix">Transforms the points to the current space.</param>
    /// <param name="points">The points in order. Fewer than two draw nothing.</param>
    /// <param name="width">The width in the units of the points.</param>
    /// <param name="tint">The colour at the first point.</param>
    /// <param name="end">The colour at the last point. By default the same.</param>
    /// <param name="tile">The length after which the picture repeats, or 0 to stretch it over the whole line.</param>
    /// <param name="isGlow">Whether to use additive blending.</param>
    public void Ribbon(
        Sprite sprite, in Matrix3x2 matrix, ReadOnlySpan<Vector2> points, float width, Color tint, Color? end = null, float tile = 0, bool isGlow = false)
    {
        Matrix3x2 full = matrix * state.View;
        float scale = new Vector2(full.M11, full.M12).Length();
        float length = 0;

        for (int i = 1; i < points.Length; i++)
            length += Vector2.Distance(points[i - 1], points[i]) * scale;

        float period = tile > 0 ? tile * scale : length;

        if (period <= 0)
            return;

        Color last = end ?? tint;
        Strip strip = new(full, points, width * scale / 2);
        float passed = 0;

        while (strip.MoveNext())
        {
            float pieceLength = Vector2.Distance(strip.From, strip.To);
            float done = 0;

            // A sprite on an atlas cannot repeat by texture wrapping, so the piece is cut at each repetition.
            while (done < pieceLength - 1e-3f)
            {
                float start = (passed + done) % period;

                // Skips the tiny remainder that rounding leaves of the last repetition.
                if (period - start < 1e-3f)
                    start = 0;

                float step = MathF.Min(period - start, pieceLength - done);
                uint mode = ModeOf(sprite, isGlow);
                RibbonPiece(sprite, strip, done / pieceLength, (done + step) / pieceLength, start / period, (start + step) / period,
                    Bits(tint.Mixed(last, (passed + done) / length)), Bits(tint.Mixed(last, (passed + done + step) / length)), mode);
                done += step;
            }

            passed += pieceLength;
        }
    }

    private void RibbonPiece(Sprite sprite, in Strip strip, float from, float to, float left, float right, uint fill, uint endFill, uint mode)
    {
        float width = sprite.Right - sprite.Left;
        uint a = (uint)(sprite.Left + width * left);
        uint b = (uint)(sprite.Left + width * right);
        uint top = (uint)sprite.Top << 16;
        uint bottom = (uint)sprite.Bottom << 16;
        ref Vertex vertex = ref Take();
        vertex = new Vertex(Vector2.Lerp(strip.FromTop, strip.ToTop, from), a | top, fill, 0, mode);
        Unsafe.Add(ref vertex, 1) = new Vertex(Vector2.Lerp(strip.FromTop, strip.ToTop, to), b | top, endFill, 0, mode);
        Unsafe.Add(ref vertex, 2) = new Vertex(Vector2.Lerp(strip.FromBottom, strip.ToBottom, to), b | bottom, endFill, 0, mode);
        Unsafe.Add(ref vertex, 3) = new Vertex(Vector2.Lerp(strip.FromBottom, strip.ToBottom, from), a | bottom, fill, 0, mode);
    }

    private void Piece(in Strip strip, uint fromTop, uint toTop, uint toBottom, uint fromBottom, in Look look)
    {
        ref Vertex vertex = ref Take();
        vertex = new Vertex(strip.FromTop, fromTop, look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 1) = new Vertex(strip.ToTop, toTop, look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 2) = new Vertex(strip.ToBottom, toBottom, look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 3) = new Vertex(strip.FromBottom, fromBottom, look.Fill, look.Edge, look.Mode);
    }

    /// <summary>Draws the half disc at an end of a line.</summary>
    private void Cap(Vector2 end, Vector2 reach, in Look look)
    {
        Vector2 side = new(reach.Y, -reach.X);
        ref Vertex vertex = ref Take();
        vertex = new Vertex(end + side, TexCoord(0.5f, 0), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 1) = new Vertex(end + side + reach, TexCoord(1, 0), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 2) = new Vertex(end - side + reach, TexCoord(1, 1), look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 3) = new Vertex(end - side, TexCoord(0.5f, 1), look.Fill, look.Edge, look.Mode);
    }

    private static uint TexCoord(float x, float y) => (uint)(x * 65535) | (uint)(y * 65535) << 16;

    /// <summary>Iterates over the pieces of a line and calculates their corners, joined without gaps.</summary>
    private ref struct Strip(in Matrix3x2 full, ReadOnlySpan<Vector2> points, float half)
    {
        private readonly Matrix3x2 full = full;
        private readonly ReadOnlySpan<Vector2> points = points;
        private int next;

        public Vector2 From;
        public Vector2 To;
        public Vector2 Direction;
        public Vector2 FromTop;
        public Vector2 FromBottom;
        public Vector2 ToTop;
        public Vector2 ToBottom;

        /// <summary>Advances to the next piece. Equal points count as one.</summary>
        public bool MoveNext()
        {
            bool isFirst = next == 0;
            Vector2 from = isFirst && points.Length > 0 ? Vector2.Transform(points[next++], full) : To;

            if (!FindDirection(from, ref next, out Vector2 to, out Vector2 direction))
                return false;

            if (isFirst)
                SetSide(from, Side(direction), ref FromTop, ref FromBottom);
            else
                (FromTop, FromBottom) = (ToTop, ToBottom);

            (From, To, Direction) = (from, to, direction);
            int ahead = next;
            Vector2 side = FindDirection(to, ref ahead, out _, out Vector2 nextDirection) ? Mitre(direction, nextDirection) : Side(direction);
            SetSide(to, side, ref ToTop, ref ToBottom);
            return true;
        }

        private readonly bool FindDirection(Vector2 from, ref int index, out Vector2 to, out Vector2 direction)
        {
            while (index < points.Length)
            {
                to = Vector2.Transform(points[index++], full);
                direction = to - from;
                float length = direction.Length();

                if (length > 0.01f)
                {
                    direction /= length;
                    return true;
                }
            }

            (to, direction) = (from, default);
            return false;
        }

        private readonly void SetSide(Vector2 at, Vector2 side, ref Vector2 top, ref Vector2 bottom)
        {
            top = at + side * half;
            bottom = at - side * half;
        }

        private static Vector2 Side(Vector2 direction) => new(direction.Y, -direction.X);

        private static Vector2 Mitre(Vector2 direction, Vector2 nextDirection)
        {
            Vector2 sum = Side(direction) + Side(nextDirection);
            float length = sum.Length();

            // A line that reverses its direction has no outer corner.
            return length < 0.1f ? Side(direction) : sum / length * MathF.Min(2 / length, LongestMitre);
        }
    }
}
