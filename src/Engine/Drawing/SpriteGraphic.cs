using System.Numerics;

namespace Engine;

/// <summary>A sprite whose pivot is at the object's position, unless it has an offset.</summary>
public class SpriteGraphic : Graphic
{
    public SpriteGraphic()
    {
    }

    public SpriteGraphic(string name) => Sprite = Sprites.Get(name);

    public Sprite? Sprite { get; set; }

    /// <summary>The pivot relative to the object.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>The share of white, from 0 to 1.</summary>
    public float Flash { get; set; }

    /// <summary>Whether to use additive blending.</summary>
    public bool IsGlow { get; set; }

    public override Bounds Bounds => BoundsOf(Sprite is { } sprite ? BoxOf(sprite).MovedBy(Offset) : default);

    public override void Draw(Batch batch)
    {
        if (Sprite is { } sprite)
            batch.Sprite(sprite, Matrix3x2.CreateTranslation(Offset) * Object.DrawMatrix, Tint, Flash, IsGlow);
    }

    /// <summary>The bounds of a sprite around its pivot, in world units.</summary>
    internal static Bounds BoxOf(Sprite sprite)
    {
        Vector2 corner = (sprite.Offset - sprite.Pivot) * Renderer.ART_UNIT;
        Vector2 size = sprite.Size * Renderer.ART_UNIT;
        return new Bounds(new Vector2(corner.X, -corner.Y - size.Y), new Vector2(corner.X + size.X, -corner.Y));
    }
}
