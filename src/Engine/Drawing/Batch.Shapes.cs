using System.Numerics;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>A plain rectangle, such as a veil.</summary>
    public void Rectangle(in Matrix3x2 matrix, Bounds area, Color color)
    {
        uint bits = Bits(color);
        Quad(matrix * state.View, area, 0, 0, 0, 0, new Look(bits, bits, Paint.PLAIN | state.Clip));
    }

    /// <summary>A rectangle from one colour at the top to another at the bottom.</summary>
    public void Gradient(in Matrix3x2 matrix, Bounds area, Color top, Color bottom)
    {
        Matrix3x2 full = matrix * state.View;
        uint high = Bits(top);
        uint low = Bits(bottom);
        uint how = Paint.PLAIN | state.Clip;
        ref Vertex vertex = ref Take();
        Span<Vertex> corners = System.Runtime.InteropServices.MemoryMarshal.CreateSpan(ref vertex, 4);
        corners[0] = new Vertex(Vector2.Transform(new(area.Left, area.Top), full), 0, high, high, how);
        corners[1] = new Vertex(Vector2.Transform(area.Max, full), 0, high, high, how);
        corners[2] = new Vertex(Vector2.Transform(new(area.Right, area.Bottom), full), 0, low, low, how);
        corners[3] = new Vertex(Vector2.Transform(area.Min, full), 0, low, low, how);
    }

    /// <summary>A disc with a sharp edge, such as the shadow under an actor.</summary>
    public void Ellipse(in Matrix3x2 matrix, Bounds area, Color color) => Ellipse(matrix, area, color, color);

    /// <summary>A disc that goes softly from its middle's colour to its rim's, such as a glow.</summary>
    /// <param name="matrix">From the area to the current space.</param>
    /// <param name="area">What the disc fills.</param>
    /// <param name="middle">The colour inside.</param>
    /// <param name="rim">The colour at the edge.</param>
    /// <param name="solid">How much of the radius keeps the middle's colour.</param>
    /// <param name="isGlow">Adds light in place of covering.</param>
    public void Ellipse(in Matrix3x2 matrix, Bounds area, Color middle, Color rim, float solid = 0, bool isGlow = false) =>
        Shape(matrix, area, middle, rim, Paint.ELLIPSE | Paint.Rim(solid) | (isGlow ? Paint.GLOW : 0));

    /// <summary>A disc with a rim of its own colour.</summary>
    /// <param name="matrix">From the area to the current space.</param>
    /// <param name="area">What the disc fills.</param>
    /// <param name="inside">The colour inside; clear for a ring.</param>
    /// <param name="rim">The colour of the ring.</param>
    /// <param name="share">How much of the radius the ring takes.</param>
    public void Ring(in Matrix3x2 matrix, Bounds area, Color inside, Color rim, float share) =>
        Shape(matrix, area, inside, rim, Paint.STROKE | Paint.Rim(1 - share));

    /// <summary>Darkens the corners of an area: clear in the middle, the colour at the corners.</summary>
    public void Vignette(in Matrix3x2 matrix, Bounds area, Color corners, float clear = 0.55f) =>
        Shape(matrix, area, corners.WithAlpha(0), corners, Paint.VIGNETTE | Paint.Rim(clear));

    private void Shape(in Matrix3x2 matrix, Bounds area, Color middle, Color rim, uint paint) =>
        Quad(matrix * state.View, area, Corners.Whole, new Look(Bits(middle), Bits(rim), paint | state.Clip));

    private void Quad(in Matrix3x2 full, Bounds area, in Corners spots, in Look look) =>
        Quad(full, area, spots.At(new(-0.5f, 0.5f)), spots.At(new(0.5f, 0.5f)), spots.At(new(0.5f, -0.5f)), spots.At(new(-0.5f, -0.5f)), look);
}
