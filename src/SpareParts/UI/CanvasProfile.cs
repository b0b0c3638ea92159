using System.Numerics;

namespace Game.UI;

/// <summary>Layout values for one aspect ratio.</summary>
public record CanvasProfile
{
    public string Name { get; init; } = "";

    /// <summary>The window size for which the values were made.</summary>
    public Vector2 ScreenSize { get; init; }

    /// <summary>The width divided by the height.</summary>
    public required float AspectRatio { get; init; }
}
