using System.Numerics;
using Engine;

namespace Content.Pictures;

/// <summary>Takes the place of a graphics card and measures how deep the painted feet of a figure reach.</summary>
internal sealed class FeetScan : IGraphicsDevice
{
    private const int Opaque = 128;

    private readonly Batch batch;
    private readonly Dictionary<(AtlasPage Page, uint Corner), Vector2[]> outlines =
        SpritePixels.Read(Sprites.Index.All.Where(IsFoot)).Values.ToDictionary(foot => (foot.Sprite.Page, foot.Sprite.Left | (uint)foot.Sprite.Top << 16), OutlineOf);

    private float lowest;

    public FeetScan() => batch = new Batch(this);

    public Vector2 Size => Vector2.One;

    /// <summary>The height of the lowest painted point of all feet above the ground in units, or null for a figure without feet.</summary>
    public float? LowestOf(Figure figure)
    {
        lowest = float.MaxValue;
        batch.Begin();
        using (batch.Space(Matrix3x2.Identity, Renderer.ART_UNIT))
            figure.Draw(batch, Matrix3x2.Identity);
        batch.End();
        return lowest < float.MaxValue ? lowest : null;
    }

    public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<AtlasPage?> pages, ReadOnlySpan<Vector4> clips)
    {
        for (int i = 0; i < vertices.Length; i += 4)
        {
            Vertex corner = vertices[i];
            if (!outlines.TryGetValue((pages[(int)(corner.Mode & 7)]!, corner.TexCoord), out Vector2[]? outline))
                continue;

            float right = vertices[i + 1].At.Y - corner.At.Y, down = vertices[i + 3].At.Y - corner.At.Y;
            lowest = MathF.Min(lowest, corner.At.Y + outline.Min(point => right * point.X + down * point.Y));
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

    private static bool IsFoot(Sprite sprite) => sprite.Name.Contains("/foot") || sprite.Name.Contains("/leg");

    /// <summary>The highest and the lowest painted pixel of each column, as shares of the picture's size.</summary>
    private static Vector2[] OutlineOf(SpritePixels picture)
    {
        Vector2 size = new(picture.Sprite.Width, picture.Sprite.Height);
        List<Vector2> points = [];
        for (int x = 0; x < picture.Sprite.Width; x++)
        {
            int top = 0, bottom = picture.Sprite.Height;
            while (top < bottom && picture.OpacityAt(x, top) < Opaque)
                top++;
            while (bottom > top && picture.OpacityAt(x, bottom - 1) < Opaque)
                bottom--;
            if (top < bottom)
                points.AddRange([new Vector2(x + 0.5f, top) / size, new Vector2(x + 0.5f, bottom) / size]);
        }

        return [.. points];
    }
}
