using System.Numerics;

namespace Play;

/// <summary>Takes the place of a graphics card, and finds pictures on the screens that are drawn with other proportions than their own.</summary>
internal sealed class PictureProportions : IGraphicsDevice
{
    private const float Tolerance = 0.03f;

    private readonly Batch batch;
    private readonly Dictionary<(AtlasPage Page, uint Corner), Sprite> sprites =
        Sprites.Index.All.Distinct().ToDictionary(static sprite => (sprite.Page, sprite.Left | (uint)sprite.Top << 16));

    private readonly HashSet<string> found = [];

    public PictureProportions() => batch = new Batch(this);

    /// <summary>Light, and surfaces without a shape of their own, look right at any proportions.</summary>
    public static IReadOnlySet<string> MadeToStretch { get; } = new HashSet<string>
    {
        "gear/glow", "reveal/bay", "reveal/beam", "shop/wall", "ui-kit-4/shade.bottom", "ui-kit-4/shade.top", "workshop/pipe", "workshop/pipe.on",
    };

    public Vector2 Size => Vector2.One;

    /// <summary>One line for each squeezed picture, such as "icons/gold is drawn with 0.8 of its width". What moves gives another line each time.</summary>
    public HashSet<string> Find()
    {
        found.Clear();
        batch.Begin();
        Screens.Current.Draw(batch);
        batch.End();
        return [.. found];
    }

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<AtlasPage?> pages, ReadOnlySpan<Vector4> clips)
    {
        for (int i = 0; i < vertices.Length; i += 4)
        {
            // Of a picture with borders, only the part at its corner is known here. That is the one which must not be stretched.
            Vertex corner = vertices[i];
            int slot = (int)(corner.Mode & 0xFF);
            if (slot >= pages.Length || !sprites.TryGetValue((pages[slot]!, corner.TexCoord), out Sprite? sprite) || sprite.Parent != null)
                continue;

            Vector2 across = vertices[i + 1].At - corner.At;
            Vector2 down = vertices[i + 3].At - corner.At;
            float size = across.Length() * down.Length();
            Vector2 part = PixelsBetween(sprite.Page, corner.TexCoord, vertices[i + 2].TexCoord);
            bool isBent = MathF.Abs(Vector2.Dot(across, down)) > Tolerance * size;
            if (size < 1 || part.X < 1 || part.Y < 1 || isBent)
                continue;

            float share = across.Length() / part.X / (down.Length() / part.Y);
            if (MathF.Abs(share - 1) > Tolerance && !MadeToStretch.Contains(sprite.Name))
                found.Add($"{sprite.Name} is drawn with {share:0.0000} of its width");
        }
    }

    public void Load(AtlasPage page)
    {
    }

    public void Unload(AtlasPage page)
    {
    }

    public void WriteLetters(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
    }

    private static Vector2 PixelsBetween(AtlasPage page, uint start, uint end) =>
        new Vector2((end & 0xFFFF) - (float)(start & 0xFFFF), (end >> 16) - (float)(start >> 16)) / 65535 * new Vector2(page.Width, page.Height);
}
