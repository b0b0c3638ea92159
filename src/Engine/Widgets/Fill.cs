/*
 * Draws its own rectangle, blending from one colour at the top to another at the bottom; the
 * one-colour constructor passes the same colour for both.
 */
using System.Numerics;

namespace Engine;

/// <summary>A plain rectangle, optionally with a vertical gradient.</summary>
public class Fill : Widget
{
    public Fill(Color color) : this(color, color)
    {
    }

    public Fill(Color top, Color bottom)
    {
        Anchor = Anchor.Fill;
        Top = top;
        Bottom = bottom;
    }

    public Color Top { get; set; }
    public Color Bottom { get; set; }

    protected override void Draw(Batch batch) => batch.Gradient(Matrix3x2.Identity, DrawnArea, Top, Bottom);
}
