using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>Draws a sprite in its original size, with its pivot at the matrix' origin.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 matrix) => Write(sprite, matrix, Bits(Color.White), 0, 0);

    /// <inheritdoc cref="Sprite(Sprite, in Matrix3x2)"/>
    /// <param name="sprite">The sprite.</param>
    /// <param name="matrix">Transforms the coordinates of the drawing to the current space.</param>
    /// <param name="tint">Multiplied with the picture's colours.</param>
    /// <param name="flash">The share of white, from 0 to 1.</param>
    /// <param name="isGlow">Whether to use additive blending.</param>
    public void Sprite(Sprite sprite, in Matrix3x2 matrix, Color tint, float flash = 0, bool isGlow = false) =>
        Write(sprite, matrix, Bits(tint), Flash(flash), isGlow ? Paint.GLOW : 0);

    /// <summary>Draws a sprite that is blended with a colour. The colour's opacity sets the strength.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 matrix, Color tint, Color flash, bool isGlow = false) =>
        Write(sprite, matrix, Bits(tint), flash.Bits, isGlow ? Paint.GLOW : 0);

    /// <summary>Draws a sprite whose box fills the area.</summary>
    public void Image(Sprite sprite, in Matrix3x2 matrix, Bounds area, Color tint, float flash = 0, bool isGlow = false)
    {
        Bounds picture = PictureArea(sprite, area);
        Patch(matrix * state.View, picture, sprite.Left, sprite.Top, sprite.Right, sprite.Bottom,
            new Look(Bits(tint), Flash(flash), ModeOf(sprite, isGlow)));
    }

    /// <summary>Draws a picture whose first and last rows of pixels continue above and below it.</summary>
    /// <param name="sprite">A picture without trimmed edges.</param>
    /// <param name="area">Where the picture is.</param>
    /// <param name="top">How far up the first row continues.</param>
    /// <param name="bottom">How far down the last row continues.</param>
    /// <param name="tint">Multiplied with the picture's colours.</param>
    /// <param name="haze">Mixed in according to its opacity.</param>
    /// <param name="hanging">The share of the picture that moves up to <paramref name="top"/> as a whole instead of continuing.</param>
    internal void Background(Sprite sprite, Bounds area, float top, float bottom, Color tint, Color haze, float hanging = 0)
    {
        // Half a pixel inside, so that neighbours on the page do not bleed in.
        float right = sprite.Page.Width;
        float down = sprite.Page.Height;
        float a = (sprite.X + 0.5f) / right * 65535;
        float b = (sprite.X + sprite.Width - 0.5f) / right * 65535;
        float c = (sprite.Y + 0.5f) / down * 65535;
        float d = (sprite.Y + sprite.Height - 0.5f) / down * 65535;
        Look look = new(Bits(tint), haze.Bits, ModeOf(sprite, isGlow: false));

        if (hanging > 0 && top > area.Top)
        {
            float height = area.Size.Y * hanging;
            float cut = c + (d - c) * hanging;
            Patch(state.View, new Bounds(new(area.Left, top - height), new(area.Right, top)), a, c, b, cut, look);
            Patch(state.View, new Bounds(area.Min, new(area.Right, area.Top - height)), a, cut, b, d, look);
        }
        else
        {
            Patch(state.View, area, a, c, b, d, look);
            if (top > area.Top)
                Patch(state.View, new Bounds(new(area.Left, area.Top), new(area.Right, top)), a, c, b, c, look);
        }

        if (bottom < area.Bottom)
            Patch(state.View, new Bounds(new(area.Left, bottom), new(area.Right, area.Bottom)), a, d, b, d, look);
    }

    private static uint Flash(float amount) =>
        amount <= 0 ? 0 : 0xFFFFFF | (uint)(Math.Min(amount, 1) * 255 + 0.5f) << 24;

    private uint ModeOf(Sprite sprite, bool isGlow) => SlotOf(sprite.Page) | state.Common | (isGlow ? Paint.GLOW : 0);

    /// <summary>The bounds of the whole picture when its box fills an area.</summary>
    private static Bounds PictureArea(Sprite sprite, Bounds area)
    {
        Vector2 stretch = area.Size / sprite.BoxSize;
        Borders margin = sprite.Margin;
        return new Bounds(
            area.Min - new Vector2(margin.Left, margin.Bottom) * stretch,
            area.Max + new Vector2(margin.Right, margin.Top) * stretch);
    }

    // Called up to ten thousand times a frame, so whole vectors are calculated and stored at once.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void Write(Sprite sprite, in Matrix3x2 matrix, uint fill, uint edge, uint mode)
    {
        mode |= SlotOf(sprite.Page) | state.Common;

        // Both axes at once: the first half points right, the second down.
        Vector128<float> turn = Vector128.LoadUnsafe(in matrix.M11);
        Vector128<float> axes = Vector128.Shuffle(turn, Vector128.Create(0, 0, 2, 2)) * state.Across
            + Vector128.Shuffle(turn, Vector128.Create(1, 1, 3, 3)) * state.Along;
        Vector2 right = axes.AsVector2();
        Vector2 down = Vector128.Shuffle(axes, Vector128.Create(2, 3, 2, 3)).AsVector2();

        Vector2 start = sprite.Offset - sprite.Pivot;
        Vector2 size = sprite.Size;
        Vector2 corner = Vector2.Transform(matrix.Translation, state.View) + right * start.X + down * start.Y;
        right *= size.X;
        down *= size.Y;

        uint left = sprite.Left;
        uint end = sprite.Right;
        uint top = (uint)sprite.Top << 16;
        uint bottom = (uint)sprite.Bottom << 16;
        Vector128<uint> look = Vector128.Create(0, fill, edge, mode);
        ref Vertex vertex = ref Take();
        Vertex.Set(ref vertex, corner, look.WithElement(0, left | top));
        Vertex.Set(ref Unsafe.Add(ref vertex, 1), corner + right, look.WithElement(0, end | top));
        Vertex.Set(ref Unsafe.Add(ref vertex, 2), corner + right + down, look.WithElement(0, end | bottom));
        Vertex.Set(ref Unsafe.Add(ref vertex, 3), corner + down, look.WithElement(0, left | bottom));
    }

    /// <summary>Draws part of a page, stretched over an area.</summary>
    private void Patch(in Matrix3x2 full, Bounds area, float left, float top, float right, float bottom, in Look look)
    {
        uint a = (uint)left;
        uint b = (uint)right;
        uint c = (uint)top << 16;
        uint d = (uint)bottom << 16;
        Quad(full, area, a | c, b | c, b | d, a | d, look);
    }

    private void Quad(in Matrix3x2 full, Bounds area, uint topLeft, uint topRight, uint bottomRight, uint bottomLeft, in Look look)
    {
        ref Vertex vertex = ref Take();
        vertex = new Vertex(Vector2.Transform(new(area.Left, area.Top), full), topLeft, look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 1) = new Vertex(Vector2.Transform(area.Max, full), topRight, look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 2) = new Vertex(Vector2.Transform(new(area.Right, area.Bottom), full), bottomRight, look.Fill, look.Edge, look.Mode);
        Unsafe.Add(ref vertex, 3) = new Vertex(Vector2.Transform(area.Min, full), bottomLeft, look.Fill, look.Edge, look.Mode);
    }

    /// <summary>The values that all corners of a quad share.</summary>
    private readonly record struct Look(uint Fill, uint Edge, uint Mode);
}
