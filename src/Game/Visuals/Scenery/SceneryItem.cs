using System.Numerics;

namespace Game.Visuals;

/// <summary>A picture of a landscape. Its position is the one seen while the camera is in the centre of the room.</summary>
public sealed record SceneryItem(EDepth Depth, Sprite Sprite)
{
    public Vector2 Position { get; init; }

    /// <summary>Negative mirrors the picture.</summary>
    public float Scale { get; init; } = 1;

    public float Angle { get; init; }

    /// <summary>Whether the picture repeats horizontally. Its colour continues below its foot and above its joint.</summary>
    public bool Repeats { get; init; }
}
