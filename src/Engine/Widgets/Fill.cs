using System.Numerics;

namespace Engine;

/// <summary>A plain rectangle of one colour, or from one at the top to another at the bottom.</summary>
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
