/*
 * Cuts sprites out of their atlas pages into arrays of their own, four bytes a pixel, row after
 * row. Read copies them while the page's pixels are open, so the results stay usable after the
 * page's pixels are disposed.
 */
using Engine;

namespace Content.Pictures;

/// <summary>The painted pixels of a sprite.</summary>
internal sealed class SpritePixels
{
    private const int Bytes = 4;

    private readonly byte[] pixels;

    private SpritePixels(Sprite sprite, ReadOnlySpan<byte> page)
    {
        (Sprite, pixels) = (sprite, new byte[sprite.Width * sprite.Height * Bytes]);
        int length = sprite.Width * Bytes;
        // A page row is wider than the sprite, so each row is copied separately. On a page 100
        // pixels wide, a sprite at (10, 2) begins at byte (2 * 100 + 10) * 4 = 840.
        for (int y = 0; y < sprite.Height; y++)
            page.Slice(((sprite.Y + y) * sprite.Page.Width + sprite.X) * Bytes, length).CopyTo(pixels.AsSpan(y * length));
    }

    public Sprite Sprite { get; }

    /// <summary>Reads each page only once, as a page is large.</summary>
    public static Dictionary<Sprite, SpritePixels> Read(IEnumerable<Sprite> sprites)
    {
        Dictionary<Sprite, SpritePixels> read = [];
        foreach (IGrouping<AtlasPage, Sprite> page in sprites.Distinct().GroupBy(sprite => sprite.Page))
        {
            using PagePixels pixels = page.Key.ReadPixels();
            foreach (Sprite sprite in page)
                read.Add(sprite, new SpritePixels(sprite, pixels.Bytes));
        }

        return read;
    }

    /// <summary>Premultiplied red, green, blue and opacity.</summary>
    public ReadOnlySpan<byte> At(int x, int y) => pixels.AsSpan((y * Sprite.Width + x) * Bytes, Bytes);

    public byte OpacityAt(int x, int y) => At(x, y)[3];
}
