using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The opaque background of a full screen, made of one repeated picture and darkened towards the corners.</summary>
public sealed class UITiledWall : Widget
{
    private static readonly Color Night = Color.Hex("14102A").WithAlpha(0.75f);

    public UITiledWall(string picture)
    {
        Picture = Sprites.Get(picture);
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
        Add(new UITweenFadeMove());
    }

    public Sprite Picture { get; set; }

    /// <summary>How far the pattern has moved up.</summary>
    public float Rise { get; set; }

    protected override void Draw(Batch batch)
    {
        batch.Tiled(Picture, DrawnArea, new Vector2(0, Rise % Picture.BoxSize.Y));
        batch.Vignette(Matrix3x2.Identity, DrawnArea, Night, clear: 0.35f);
    }
}
