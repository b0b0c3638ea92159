using SkiaSharp;

namespace Content.Art;

/// <summary>What becomes one sprite: a top-level group of a drawing, or a whole backdrop.</summary>
internal sealed record Part
{
    /// <summary>Drawing and group: "hero/arm.front".</summary>
    public required string Name { get; init; }

    /// <summary>The part alone, with the definitions that it uses.</summary>
    public required string Svg { get; init; }

    /// <summary>The whole drawing's rectangle.</summary>
    public required SKRect View { get; init; }

    public required float Scale { get; init; }

    /// <summary>What a screen or a map lays out; null for parts of figures and for what stands or flies freely.</summary>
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

/// <summary>The sides on which a picture goes on in its neighbour, so that no thin line may show between them.</summary>
[Flags]
internal enum Joining
{
    None = 0,
    Left = 1,
    Top = 2,
    Right = 4,
    Bottom = 8,

    /// <summary>A tile: each side on which its painting runs into the edge.</summary>
    WherePainted = 16,

    /// <summary>A backdrop: all its edges; the left one goes on from the right one.</summary>
    Endless = 32 | Left | Top | Right | Bottom,
}
