using System.Numerics;

namespace Engine;

/// <summary>
/// A picture on an atlas page, with data from its drawing. Positions are in art units (100 per world unit, 1 per
/// design pixel), y down, in the coordinates of the drawing, so that the parts of one figure fit together.
/// </summary>
public sealed class Sprite
{
    public Sprite(string name, AtlasPage page, int x, int y, int width, int height, float scale)
    {
        Name = name;
        Page = page;
        X = x;
        Y = y;
        Width = width;
        Height = height;
        Scale = scale;
        Size = new Vector2(width, height) / scale;
        Left = Fraction(x, page.Width);
        Top = Fraction(y, page.Height);
        Right = Fraction(x + width, page.Width);
        Bottom = Fraction(y + height, page.Height);
    }

    /// <summary>
    /// The drawing and the part, such as "hero/arm.front" or "icons/gold". Backgrounds only have the name of their
    /// drawing.
    /// </summary>
    public string Name { get; }

    public AtlasPage Page { get; }

    /// <summary>The rectangle on the page in pixels, with a transparent border that keeps rotated edges smooth.</summary>
    public int X { get; }
    public int Y { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The same rectangle as texture coordinates: 0 to 65535 across the page.</summary>
    public ushort Left { get; }
    public ushort Top { get; }
    public ushort Right { get; }
    public ushort Bottom { get; }

    /// <summary>Pixels per art unit.</summary>
    public float Scale { get; }

    public Vector2 Size { get; }

    /// <summary>The top left corner of the picture.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>The centre of rotation and the reference point for positions: a joint, a foot, or the centre of the box.</summary>
    public Vector2 Pivot { get; init; }

    /// <summary>Named points, such as "joint", "muzzle", "foot" and "root".</summary>
    public IReadOnlyDictionary<string, Vector2> Points { get; init; } = NoPoints;

    /// <summary>
    /// How far the picture extends beyond its box, which is the rectangle used for layout. Negative where the
    /// picture is smaller than the box.
    /// </summary>
    public Borders Margin { get; init; }

    public Vector2 BoxSize => Size - new Vector2(Margin.Left + Margin.Right, Margin.Top + Margin.Bottom);

    /// <summary>The borders that keep their size when the box is stretched, measured from the edges of the box.</summary>
    public Borders Slice { get; init; }

    /// <summary>The name of the parent part within the drawing, "root" for the lowest, or null if it has none.</summary>
    public string? Parent { get; init; }

    /// <summary>The part that this picture can replace, such as "eyes" for "eyes.shut".</summary>
    public string? Instead { get; init; }

    /// <summary>Whether the part is hidden in the rest pose.</summary>
    public bool IsHidden { get; init; }

    internal static IReadOnlyDictionary<string, Vector2> NoPoints { get; } = new Dictionary<string, Vector2>();

    public override string ToString() => Name;

    private static ushort Fraction(int pixel, int size) => (ushort)((pixel * 65535 + size / 2) / size);
}
