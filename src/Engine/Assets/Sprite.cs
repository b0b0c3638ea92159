using System.Numerics;

namespace Engine;

/// <summary>
/// One picture on an atlas page and what its drawing says about it. Places are in art units (100 to a world unit,
/// 1 to a design pixel), y down, in the coordinates of the drawing that the sprite was cut from; so the parts of one
/// figure fit together as they stand.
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

    /// <summary>Drawing and part: "hero/arm.front", "icons/gold"; a background has the name of its drawing only.</summary>
    public string Name { get; }

    public AtlasPage Page { get; }

    /// <summary>The picture on its page, in pixels, with a transparent fringe that keeps turned edges smooth.</summary>
    public int X { get; }
    public int Y { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The same corners as vertices want them: 0 to 65535 across the page.</summary>
    public ushort Left { get; }
    public ushort Top { get; }
    public ushort Right { get; }
    public ushort Bottom { get; }

    /// <summary>Pixels per art unit.</summary>
    public float Scale { get; }

    public Vector2 Size { get; }

    /// <summary>Top left of the picture.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>What the sprite turns about and is placed by: its joint, its foot, or the middle of its box.</summary>
    public Vector2 Pivot { get; init; }

    /// <summary>Named places: "joint", "muzzle", "foot", "root".</summary>
    public IReadOnlyDictionary<string, Vector2> Points { get; init; } = NoPoints;

    /// <summary>
    /// How far the picture reaches beyond its box, the rectangle that a screen lays out: a button, the cell of an icon
    /// or tile. Negative where it keeps clear of the edge. To fill a rectangle, draw the picture larger by this.
    /// </summary>
    public Borders Margin { get; init; }

    public Vector2 BoxSize => Size - new Vector2(Margin.Left + Margin.Right, Margin.Top + Margin.Bottom);

    /// <summary>Parts that keep their size when the box is stretched, measured from the box's edges.</summary>
    public Borders Slice { get; init; }

    /// <summary>The part it hangs on, by its name within the drawing; "root" for the lowest, null if it hangs on none.</summary>
    public string? Parent { get; init; }

    /// <summary>The part that this picture can take the place of: "eyes" for "eyes.shut".</summary>
    public string? Instead { get; init; }

    /// <summary>Not shown in the rest pose.</summary>
    public bool IsHidden { get; init; }

    internal static IReadOnlyDictionary<string, Vector2> NoPoints { get; } = new Dictionary<string, Vector2>();

    public override string ToString() => Name;

    private static ushort Fraction(int pixel, int size) => (ushort)((pixel * 65535 + size / 2) / size);
}
