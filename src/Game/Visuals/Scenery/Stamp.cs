using System.Numerics;

namespace Game.Visuals;

/// <summary>A positioned picture of the scenery. The position is that of its pivot.</summary>
public readonly record struct Stamp(Sprite Sprite, Vector2 Position)
{
    /// <summary>A negative x mirrors the picture.</summary>
    public Vector2 Scale { get; init; } = Vector2.One;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Angle { get; init; }

    public Color Tint { get; init; } = Color.White;

    /// <summary>A colour that is mixed in. Its opacity sets the strength.</summary>
    public Color Haze { get; init; } = Color.Clear;

    /// <summary>How far the wind bends it, relative to its height.</summary>
    public float Sway { get; init; }

    /// <summary>Whether to use additive blending with a slight flicker.</summary>
    public bool IsGlow { get; init; }

    /// <summary>A round, soft light.</summary>
    public static Stamp Glow(Vector2 position, float diameter, Color colour)
    {
        Sprite sprite = Sprites.Get("effects/p.glow");
        return new Stamp(sprite, position) { Scale = new Vector2(diameter / (sprite.Size.X * Renderer.ART_UNIT)), Tint = colour, IsGlow = true };
    }

    /// <summary>Draws the picture unless it is outside the view.</summary>
    /// <param name="view">The visible area, in the same space as the position.</param>
    /// <param name="space">Transforms that space to the world.</param>
    public void Draw(Batch batch, Bounds view, in Matrix3x2 space, float time)
    {
        float reach = Sprite.Size.Length() * Renderer.ART_UNIT * MathF.Abs(Scale.X);
        if (!view.GrownBy(reach).Contains(Position))
            return;

        Matrix3x2 matrix = Matrix3x2.CreateScale(Scale);
        if (Sway != 0)
            matrix.M21 = Sway * Scale.Y * MathF.Sin(time * 1.3f + Position.X * 0.9f);
        if (Angle != 0)
            matrix *= Matrix3x2.CreateRotation(float.DegreesToRadians(Angle));
        matrix.Translation = Position;

        Color tint = IsGlow ? Tint.Faded(0.88f + 0.12f * MathF.Sin(time * 1.7f + Position.X * 2.3f)) : Tint;
        batch.Sprite(Sprite, matrix * space, tint, Haze, IsGlow);
    }
}
