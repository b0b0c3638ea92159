using System.Numerics;

namespace Game.Core;

/// <summary>The window sizes that every screen has to support.</summary>
public static class SupportScreenSize
{
    public static IReadOnlyList<Vector2> ScreenSizes { get; } =
    [
        new(1280, 720), new(1920, 1080), new(800, 480), new(854, 480), new(960, 540),
        new(1024, 600), new(1280, 800), new(2560, 1440), new(480, 320), new(1920, 1200),
        new(1024, 768), new(2960, 1440), new(2160, 1080),
    ];
}
