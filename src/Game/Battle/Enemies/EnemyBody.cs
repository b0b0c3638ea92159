using System.Numerics;

namespace Game.Battle;

/// <summary>An enemy's figure and the measures that fit it, in units before the table's body size is applied.</summary>
/// <param name="Figure">The name of the skeleton.</param>
/// <param name="Width">The width of the box that collides, is hit and hurts.</param>
public sealed record EnemyBody(string Figure, float Width, float Height)
{
    /// <summary>The highest point of the picture, above which the health bar hangs.</summary>
    public float Top { get; init; } = Height + 0.3f;

    /// <summary>Where the shots of a weapon leave, for an enemy that faces right.</summary>
    public Vector2 Muzzle { get; init; } = new(0, Height / 2);

    /// <summary>Where walls are probed for. The probe has a radius of half a unit and must clear the floor at the final size.</summary>
    public float FrontHeight { get; init; } = 0.62f;

    /// <summary>For a figure that is drawn larger or smaller than its box.</summary>
    public float FigureScale { get; init; } = 1;
}
