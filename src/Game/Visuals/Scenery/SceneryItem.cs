using System.Numerics;

namespace Game.Visuals;

/// <summary>A picture of a room's landscape, placed as it is seen while the camera rests in the middle of the room.</summary>
public sealed record SceneryItem(EDepth Depth, Sprite Sprite)
{
    public Vector2 Position { get; init; }

    /// <summary>Negative mirrors the picture.</summary>
    public float Scale { get; init; } = 1;

    public float Angle { get; init; }

    /// <summary>A strip that repeats sideways. Its colour goes on below its foot and above its joint.</summary>
    public bool Repeats { get; init; }
}
