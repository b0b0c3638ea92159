using System.Numerics;

namespace Engine;

public sealed partial class Batch
{
    /// <summary>Draws a plain rectangle.</summary>
    public void Rectangle(in Matrix3x2 matrix, Bounds area, Color color)
    {
        uint bits = Bits(color);
        Quad(matrix * state.View, area, 0, 0, 0, 0, new Look(bits, bits, Paint.PLAIN | state.Common));
    }

    /// <summary>Draws a rectangle with a vertical gradient.</summary>
    public void Gradient(in Matrix3x2 matrix, Bounds area, Color top, Color bottom) => Gradient(matrix, area, top, top, bottom, bottom);

    /// <summary>Draws a rectangle whose colour blends between its corners.</summary>
    public void Gradient(in Matrix3x2 matrix, Bounds area, Color topLeft, Color topRight, Color bottomRight, Color bottomLeft)
    {
        Matrix3x2 full = matrix * state.View;
        uint mode = Paint.PLAIN | state.Common;
        ref Vertex vertex = ref Take();
        Span<Vertex> corners = System.Runtime.InteropServices.MemoryMarshal.CreateSpan(ref vertex, 4);
        corners[0] = Corner(new(area.Left, area.Top), Bits(topLeft));
        corners[1] = Corner(area.Max, Bits(topRight));
        corners[2] = Corner(new(area.Right, area.Bottom), Bits(bottomRight));
        corners[3] = Corner(area.Min, Bits(bottomLeft));

        Vertex Corner(Vector2 place, uint bits) => new(Vector2.Transform(place, full), 0, bits, bits, mode);
    }

    /// <summary>Draws a disc with a sharp edge, such as the shadow of an actor.</summary>
    public void Ellipse(in Matrix3x2 matrix, Bounds area, Color color) => Ellipse(matrix, area, color, color);

    /// <summary>Draws a disc with a radial gradient, such as a glow.</summary>
    /// <param name="matrix">Transforms the area to the current space.</param>
    /// <param name="area">The bounds of the disc.</param>
    /// <param name="middle">The colour at the centre.</param>
    /// <param name="rim">The colour at the edge.</param>
    /// <param name="solid">The share of the radius that has the centre's colour.</param>
    /// <param name="isGlow">Whether to use additive blending.</param>
    public void Ellipse(in Matrix3x2 matrix, Bounds area, Color middle, Color rim, float solid = 0, bool isGlow = false) =>
        Shape(matrix, area, middle, rim, Paint.ELLIPSE | Paint.Rim(solid) | (isGlow ? Paint.GLOW : 0));

    /// <summary>Draws a disc with a differently coloured edge.</summary>
    /// <param name="matrix">Transforms the area to the current space.</param>
    /// <param name="area">The bounds of the disc.</param>
    /// <param name="inside">The colour inside, or transparent for a ring.</param>
    /// <param name="rim">The colour of the edge.</param>
    /// <param name="share">The share of the radius that the edge takes.</param>
    public void Ring(in Matrix3x2 matrix, Bounds area, Color inside, Color rim, float share) =>
        Shape(matrix, area, inside, rim, Paint.STROKE | Paint.Rim(1 - share));

    /// <summary>Darkens the corners of an area. The colour fades out towards the centre.</summary>
    public void Vignette(in Matrix3x2 matrix, Bounds area, Color corners, float clear = 0.55f) =>
        Shape(matrix, area, corners.WithAlpha(0), corners, Paint.VIGNETTE | Paint.Rim(clear));

    private void Shape(in Matrix3x2 matrix, Bounds area, Color middle, Color rim, uint paint) =>
        Quad(matrix * state.View, area, Corners.Whole, new Look(Bits(middle), Bits(rim), paint | state.Common));

    private void Quad(in Matrix3x2 full, Bounds area, in Corners texCoords, in Look look) =>
        Quad(full, area, texCoords.At(new(-0.5f, 0.5f)), texCoords.At(new(0.5f, 0.5f)), texCoords.At(new(0.5f, -0.5f)), texCoords.At(new(-0.5f, -0.5f)), look);
}
