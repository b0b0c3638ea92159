using System.Numerics;

namespace Engine;

/// <summary>A picture of any size whose borders are not stretched, centred on the object.</summary>
public class NineSliceGraphic(string name) : Graphic
{
    public Sprite Sprite { get; set; } = Sprites.Get(name);

    /// <summary>In world units.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public float Flash { get; set; }

    public override Bounds Bounds => BoundsOf(Area);

    protected Bounds Area => Bounds.Around(Vector2.Zero, Size);

    public override void Draw(Batch batch) => batch.NineSlice(Sprite, Object.DrawMatrix, Area, Tint, Flash);
}
