using System.Numerics;
using Content.Pictures;

namespace Play;

/// <summary>Knows where pictures on screens are painted, as many are empty around their shape.</summary>
internal sealed class Paint
{
    private const int Opaque = 128;

    private readonly Dictionary<Sprite, SpritePixels> read = [];

    /// <param name="image">A picture without borders.</param>
    /// <param name="point">In the image's coordinates.</param>
    public bool Covers(Image image, Vector2 point)
    {
        Sprite sprite = image.ShownSprite!;
        if (!read.TryGetValue(sprite, out SpritePixels? pixels))
            read.Add(sprite, pixels = SpritePixels.Read([sprite])[sprite]);

        Vector2 stretch = image.Area.Size / sprite.BoxSize;
        Vector2 fromCentre = (point - image.Area.Centre) / (image.IsStretched ? stretch : new Vector2(Math.Min(stretch.X, stretch.Y)));
        Vector2 fromCorner = (sprite.BoxSize / 2 + fromCentre * new Vector2(1, -1) + new Vector2(sprite.Margin.Left, sprite.Margin.Top)) * sprite.Scale;
        (int x, int y) = ((int)fromCorner.X, (int)fromCorner.Y);
        return x >= 0 && y >= 0 && x < sprite.Width && y < sprite.Height && pixels.OpacityAt(x, y) >= Opaque;
    }
}
