using System.Numerics;

namespace Game.UI;

/// <summary>Values for windows of one shape.</summary>
public record CanvasProfile
{
    public string Name { get; init; } = "";

    /// <summary>The window for which the values were made.</summary>
    public Vector2 ScreenSize { get; init; }

    /// <summary>Width divided by height.</summary>
    public required float AspectRatio { get; init; }
}
