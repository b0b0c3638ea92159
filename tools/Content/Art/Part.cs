using SkiaSharp;

namespace Content.Art;

/// <summary>The source of one sprite: a top-level group of a drawing, or a whole backdrop.</summary>
internal sealed record Part
{
    /// <summary>The names of drawing and group, such as "hero/arm.front".</summary>
    public required string Name { get; init; }

    /// <summary>SVG that contains only this part and the definitions that it uses.</summary>
    public required string Svg { get; init; }

    /// <summary>The whole drawing's rectangle.</summary>
    public required SKRect View { get; init; }

    public required float Scale { get; init; }

    /// <summary>The rectangle that a screen or map positions; null for parts of figures and free-standing pictures.</summary>
    public SKRect? Box { get; init; }

    public Joining Joining { get; init; }

    public SKPoint? Joint { get; init; }
    public SKPoint? Foot { get; init; }
    public SKPoint? Muzzle { get; init; }
    public SKPoint? Root { get; init; }
    public SKRect Slice { get; init; }
    public string? Parent { get; init; }
    public string? Instead { get; init; }
    public bool IsHidden { get; init; }
}

/// <summary>The sides on which the picture continues in its neighbour, without a visible seam.</summary>
[Flags]
internal enum Joining
{
    None = 0,
    Left = 1,
    Top = 2,
    Right = 4,
    Bottom = 8,

    /// <summary>For a tile: each side that is opaque up to the edge.</summary>
    WherePainted = 16,

    /// <summary>For a backdrop: all sides; the left edge continues at the right one.</summary>
    Endless = 32 | Left | Top | Right | Bottom,
}
