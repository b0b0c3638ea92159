using System.Numerics;

namespace Engine;

/// <summary>
/// A background layer that is as wide as the view, repeats horizontally and moves more slowly than the world. Its
/// top and bottom rows continue beyond the picture, so that every window is filled.
/// </summary>
public sealed class ParallaxGraphic(string name) : ViewGraphic
{
    public Sprite Sprite { get; set; } = Sprites.Get(name);

    /// <summary>How far the layer follows the camera: values near 1 are far away, 0 is fixed in the world.</summary>
    public float Follow { get; set; }

    /// <summary>The camera's usual height above the floor.</summary>
    public float RestHeight { get; set; } = 3.2f;

    /// <summary>Whether the top row of pixels continues upwards. Other layers are transparent there.</summary>
    public bool IsSky { get; set; }

    /// <summary>
    /// The share of a sky's picture that hangs from the top of the view, such as branches or a cave's roof. It must end in
    /// transparent rows. When the camera rises, it rises too, where a continued top row would grow into a dark band.
    /// </summary>
    public float Hanging { get; set; }

    /// <summary>
    /// Aerial perspective: a colour that is mixed in according to its opacity. Using it on all layers looks like a
    /// haze over the whole view, but costs no extra pass.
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
            batch.Background(Sprite, picture, IsSky ? view.Top : picture.Top, view.Bottom, Tint, Haze, Hanging);
        }
    }
}
