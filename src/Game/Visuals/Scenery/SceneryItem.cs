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

    /// <summary>Whether it stands on something, so that its lower edge must be hidden.</summary>
    public bool Stands => !Repeats && HasFoot;

    /// <summary>Whether it covers everything below it.</summary>
    public bool IsBank => Repeats && HasFoot;

    /// <summary>The height up to which a strip has no gap.</summary>
    public float SolidTop =>
        Position.Y + (Sprite.Points.TryGetValue("solid", out Vector2 solid) ? (Sprite.Pivot.Y - solid.Y) * Renderer.ART_UNIT * MathF.Abs(Scale) : 0);

    private bool HasFoot => Sprite.Points.ContainsKey("foot");
}
