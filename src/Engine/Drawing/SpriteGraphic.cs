using System.Numerics;

namespace Engine;

/// <summary>One picture, its pivot at the object.</summary>
public class SpriteGraphic : Graphic
{
    public SpriteGraphic()
    {
    }

    public SpriteGraphic(string name) => Sprite = Sprites.Get(name);

    public Sprite? Sprite { get; set; }

    /// <summary>How white it is, 0 to 1.</summary>
    public float Flash { get; set; }

    /// <summary>Adds light to what lies behind in place of covering it.</summary>
    public bool IsGlow { get; set; }

    public override Bounds Bounds => BoundsOf(Sprite is { } sprite ? BoxOf(sprite) : default);

    public override void Draw(Batch batch)
    {
        if (Sprite is { } sprite)
            batch.Sprite(sprite, Object.DrawMatrix, Tint, Flash, IsGlow);
    }

    /// <summary>What a sprite covers around its pivot, in units of the world.</summary>
    internal static Bounds BoxOf(Sprite sprite)
    {
        Vector2 corner = (sprite.Offset - sprite.Pivot) * Renderer.ART_UNIT;
        Vector2 size = sprite.Size * Renderer.ART_UNIT;
        return new Bounds(new Vector2(corner.X, -corner.Y - size.Y), new Vector2(corner.X + size.X, -corner.Y));
    }
}
