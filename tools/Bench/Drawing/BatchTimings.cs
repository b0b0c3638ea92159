/*
 * Draws 10,000 sprites through a Batch and compares that with WriteAll, which works out the four
 * corners of the same sprites and writes them straight into the batch's own buffer. The ratio thus
 * shows what the batch's bookkeeping adds to the bare arithmetic. Time and garbage of the batch
 * alone follow. Both sides must keep the same view, scale and choice of sprites, or the ratio
 * compares unequal work.
 */
using System.Numerics;
using Engine;

namespace Bench.Drawing;

/// <summary>What it costs to fill the array that the graphics card reads; the card's own time is on neither side.</summary>
internal static class BatchTimings
{
    private const int Count = 10_000;

    /// <summary>
    /// 96 pixels a unit, with y turned over and the origin at (960, 540): the point (1, 1) lands on
    /// (1056, 444).
    /// </summary>
    private static readonly Matrix3x2 View = new(96, 0, 0, -96, 960, 540);

    public static void Run(Report report)
    {
        // The loops choose a sprite with i & 63, which goes round evenly only because 64 is a
        // power of two. Neighbours lie on different pages, so the page changes with each sprite.
        Sprite[] sprites = [.. Enumerable.Range(0, 64).Select(CreateSprite)];
        Matrix3x2[] places = [.. Enumerable.Range(0, Count).Select(PlaceOf)];
        Batch batch = new();

        report.AtMost("10,000 sprites of 4 atlases, as a multiple of a bare loop",
            Measure.Ratio(() => DrawAll(batch, sprites, places), () => WriteAll(batch.Buffer, sprites, places), runs: 1000, warmUp: 500), 1.25, "");
        report.AtMost("10,000 sprites of 4 atlases", Measure.Milliseconds(() => DrawAll(batch, sprites, places)), 0.5, "ms");
        report.AtMost("garbage of 10,000 sprites", Measure.Garbage(() => DrawAll(batch, sprites, places)), 0, "bytes");
    }

    private static void DrawAll(Batch batch, Sprite[] sprites, Matrix3x2[] places)
    {
        batch.Begin();

        using (batch.Space(View, 0.01f))
        {
            for (int i = 0; i < places.Length; i++)
                batch.Sprite(sprites[i & 63], places[i], Color.White);
        }

        batch.End();
    }

    /// <summary>The same corners with nothing around them: no pages, clips, colours or limits.</summary>
    private static void WriteAll(Vertex[] vertices, Sprite[] sprites, Matrix3x2[] places)
    {
        for (int i = 0; i < places.Length; i++)
        {
            Sprite sprite = sprites[i & 63];
            Matrix3x2 full = places[i] * View;
            // The 0.01 must equal the scale given to Space in DrawAll. The minus in the next line
            // makes rows of the picture run down the screen: for an unrotated place M22 is -96, so
            // down is (0, 0.96).
            Vector2 right = new Vector2(full.M11, full.M12) * 0.01f;
            Vector2 down = new Vector2(full.M21, full.M22) * -0.01f;
            Vector2 start = sprite.Offset - sprite.Pivot;
            Vector2 corner = full.Translation + right * start.X + down * start.Y;
            right *= sprite.Size.X;
            down *= sprite.Size.Y;
            uint left = sprite.Left;
            uint end = sprite.Right;
            // Both texture coordinates share one number, the vertical one in the upper 16 bits.
            // Left 20 and top 64 give 64 * 65,536 + 20 = 4,194,324.
            uint top = (uint)sprite.Top << 16;
            uint bottom = (uint)sprite.Bottom << 16;
            // Four corners a sprite, clockwise from the top left. The last sprite begins at
            // 39,996, so the buffer needs room for 40,000 vertices.
            int at = i * 4;
            vertices[at] = new Vertex(corner, left | top, uint.MaxValue, 0, 0);
            vertices[at + 1] = new Vertex(corner + right, end | top, uint.MaxValue, 0, 0);
            vertices[at + 2] = new Vertex(corner + right + down, end | bottom, uint.MaxValue, 0, 0);
            vertices[at + 3] = new Vertex(corner + down, left | bottom, uint.MaxValue, 0, 0);
        }
    }

    private static readonly AtlasPage[] Pages = [.. Enumerable.Range(0, 4).Select(number => new AtlasPage
    {
        Number = number,
        Group = "common",
        Width = 2048,
        Height = 2048,
    })];

    private static Sprite CreateSprite(int index) => new($"sprite {index}", Pages[index % 4], index * 20, 0, 64, 64, scale: 2)
    {
        Pivot = new Vector2(index),
    };

    /// <summary>
    /// Turns each sprite by its index in radians and sets it in a grid from -10 to 9.8 across and
    /// -5 to 4.999 up, which the view maps to 0 to 1900.8 and 1020 to 60 pixels.
    /// </summary>
    private static Matrix3x2 PlaceOf(int index) =>
        Matrix3x2.CreateRotation(index) * Matrix3x2.CreateTranslation(index % 100 / 5f - 10, index / 1000f - 5);
}
