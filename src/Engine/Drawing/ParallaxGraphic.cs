using System.Numerics;

namespace Engine;

/// <summary>
/// A background layer: a picture as wide as the view that repeats sideways and moves less than the world. Its highest and
/// lowest colours go on beyond it, so no window shape shows a bare strip.
/// </summary>
public sealed class ParallaxGraphic(string name) : ViewGraphic
{
    public Sprite Sprite { get; set; } = Sprites.Get(name);

    /// <summary>How much of the camera's movement it joins: near 1 is far away, 0 stands in the world.</summary>
    public float Follow { get; set; }

    /// <summary>How far above the floor the camera rests.</summary>
    public float RestHeight { get; set; } = 3.2f;

    /// <summary>The sky goes on above. Other layers are clear there.</summary>
    public bool IsSky { get; set; }

    /// <summary>
    /// The air between the layer and the player: mixed in as strongly as it is opaque. With the same haze on all layers
    /// they look as under one veil, which would cost a pass over the whole view.
    /// </summary>
    public Color Haze { get; set; } = Color.Clear;

    public override void Draw(Batch batch)
    {
        Bounds view = Camera.Main.DrawnArea;
        Vector2 size = Sprite.BoxSize * batch.ArtUnit;
        // At rest the picture fills the usual view exactly.
        float bottom = RestHeight - size.Y / 2 + (view.Centre.Y - RestHeight) * Follow;
        float shift = view.Centre.X * Follow - size.X / 2;
        float left = shift + MathF.Floor((view.Left - shift) / size.X) * size.X;

        for (; left < view.Right; left += size.X)
        {
            Bounds picture = new(new Vector2(left, bottom), new Vector2(left + size.X, bottom + size.Y));
            batch.Background(Sprite, picture, IsSky ? view.Top : picture.Top, view.Bottom, Tint, Haze);
        }
    }
}
