/*
 * Checks what Batch hands to the graphics card. A test draws through a batch that writes into a
 * RecordingDevice and then compares the recorded vertices, call sizes and clips with numbers
 * worked out by hand. Except where only letters count, it calls End first, to push out the quads
 * still waiting. xUnit builds a new instance for each test and each row of a theory, so every case
 * starts with an empty device and a batch already begun.
 */
using System.Numerics;

namespace Engine.Tests;

public class BatchTests
{
    private readonly RecordingDevice device = new();
    private readonly Batch batch;

    public BatchTests()
    {
        batch = new Batch(device);
        batch.Begin();
    }

    [Fact]
    public void Sprite_is_drawn_with_its_pivot_at_the_position()
    {
        // 100 art units wide, 50 high; the pivot in the middle of its lower edge.
        Sprite sprite = new("hero/boot", Page(0), 0, 0, 200, 100, scale: 2) { Offset = new(30, 40), Pivot = new(80, 90) };
        // Maps (2, 1) to x = 2 * 96 + 960 = 1152 and y = 540 - 96 = 444; the negative factor turns
        // y downwards. At 0.01 per art unit the picture measures 1 by 0.5, which is 96 by 48
        // pixels, so it covers 1104 to 1200 and 396 to 444.
        Matrix3x2 camera = new(96, 0, 0, -96, 960, 540);

        using (batch.Space(camera, 0.01f))
            batch.Sprite(sprite, Matrix3x2.CreateTranslation(2, 1));

        batch.End();

        Assert.Equal(new Bounds(new(1104, 396), new(1200, 444)), device.Covered);
        Assert.Equal(0u, device.Vertices[0].TexCoord);
        // The low 16 bits of TexCoord hold the horizontal place as a fraction of 65535. Vertex 2
        // is at the far side of the picture, pixel 200 of a page 2048 wide; the tolerance covers
        // the rounding to 16 bits.
        Assert.Equal(200 / 2048f, (device.Vertices[2].TexCoord & 0xFFFF) / 65535f, 0.0001f);
    }

    /// <summary>
    /// The rows sit at the two limits that end a draw call: eight pages fit into one and the ninth
    /// opens another, while with four pages it is the first quad after Batch.QUADS.
    /// </summary>
    [Theory]
    [InlineData(8, 100, 1)]
    [InlineData(9, 9, 2)]
    [InlineData(4, Batch.QUADS + 1, 2)]
    public void Quads_of_several_pages_share_a_draw_call(int pageCount, int quads, int calls)
    {
        Sprite[] sprites = [.. Enumerable.Range(0, pageCount).Select(page => new Sprite("a", Page(page), 0, 0, 8, 8, 1))];

        for (int i = 0; i < quads; i++)
            batch.Sprite(sprites[i % pageCount], Matrix3x2.Identity);

        batch.End();

        Assert.Equal(calls, device.CallSizes.Count);
        Assert.Equal(quads, device.CallSizes.Sum());
    }

    /// <summary>
    /// The way is the direction in which the picture grows, so the opposite side stays fixed: Left
    /// at 0.25 keeps x from 75 to 100, Down at 0.1 keeps y from 90 to 100.
    /// </summary>
    [Theory]
    [InlineData(FillWay.Right, 0.25f, 0, 0, 25, 100)]
    [InlineData(FillWay.Left, 0.25f, 75, 0, 100, 100)]
    [InlineData(FillWay.Up, 0.5f, 0, 0, 100, 50)]
    [InlineData(FillWay.Down, 0.1f, 0, 90, 100, 100)]
    [InlineData(FillWay.Clockwise, 1, 0, 0, 100, 100)]
    public void Filled_picture_is_cut_off_instead_of_scaled(FillWay way, float amount, float left, float bottom, float right, float top)
    {
        Sprite sprite = new("bar", Page(0), 0, 0, 100, 100, 1) { Slice = new(20, 20, 20, 20) };

        batch.Filled(sprite, Matrix3x2.Identity, new Bounds(Vector2.Zero, new(100, 100)), amount, way, Color.White);
        batch.End();

        Assert.Equal(new Bounds(new(left, bottom), new(right, top)), device.Covered);
    }

    [Fact]
    public void Nine_slice_stretches_only_the_middle()
    {
        Sprite sprite = new("panel", Page(0), 0, 0, 100, 100, 1) { Slice = new(20, 10, 30, 10) };

        // The borders of 20 and 30 keep their width, so x is cut at 20 and 400 - 30 = 370, and the
        // middle grows from 50 to 350. In y both borders are 10, which gives 10 and 190.
        batch.NineSlice(sprite, Matrix3x2.Identity, new Bounds(Vector2.Zero, new(400, 200)), Color.White);
        batch.End();

        Assert.Equal(9, device.CallSizes.Single());
        Assert.Equal([0, 20, 370, 400], device.Vertices.Select(vertex => vertex.At.X).Distinct().Order());
        Assert.Equal([0, 10, 190, 200], device.Vertices.Select(vertex => vertex.At.Y).Distinct().Order());
    }

    /// <summary>Otherwise round corners become oval.</summary>
    [Theory]
    [InlineData(20, 400, 20, 10, 10)]
    [InlineData(20, 16, 400, 8, 8)]
    [InlineData(0, 400, 200, 40, 200)]
    [InlineData(0, 400, 50, 10, 50)]
    public void Borders_of_a_nine_slice_keep_their_proportions(float upright, float width, float height, float cornerWidth, float cornerHeight)
    {
        // With upright borders of 20, a pair needs 40. A height of 20 halves all borders to 10,
        // and a width of 16 shrinks them by 16/40 to 8. Without upright borders the side pieces
        // span the full height and their width follows it: 20 * 200/100 = 40, 20 * 50/100 = 10.
        Sprite sprite = new("pill", Page(0), 0, 0, 100, 100, 1) { Slice = new(20, upright, 20, upright) };

        batch.NineSlice(sprite, Matrix3x2.Identity, new Bounds(Vector2.Zero, new(width, height)), Color.White);
        batch.End();

        Assert.Equal(new Vector2(cornerWidth, cornerHeight), Vector2.Abs(device.Vertices[2].At - device.Vertices[0].At));
    }

    [Fact]
    public void Open_clips_survive_when_the_clip_buffer_is_full()
    {
        Bounds area = new(Vector2.Zero, new(50, 50));

        using (batch.Clip(Matrix3x2.Identity, new Bounds(Vector2.Zero, new(800, 800))))
        {
            for (int i = 0; i < 200; i++)
            {
                // From i = 50 on, the rectangle lies outside its clip, yet it still counts as a
                // quad, so 200 are expected.
                using (batch.Clip(Matrix3x2.CreateTranslation(i, 0), area))
                    batch.Rectangle(Matrix3x2.Identity, area, Color.White);
            }
        }

        batch.End();
        // Runs on across the calls, because the device keeps all vertices in one list but a
        // separate clip table for each call.
        int quad = 0;

        for (int call = 0; call < device.CallSizes.Count; call++)
        {
            for (int i = 0; i < device.CallSizes[call]; i++, quad++)
            {
                // The top byte of Mode is the clip's index in the table of this call. A clip takes
                // two vectors; the second has the centre in X and the index of the enclosing clip
                // in Z. Since indices hold only within one call, each new table must contain the
                // outer clip again.
                int clip = (int)(device.Vertices[quad * 4].Mode >> 24);
                Vector4 place = device.Clips[call][clip * 2 + 1];
                int outer = (int)place.Z;

                Assert.Equal(25 + quad, place.X);
                Assert.Equal(400, device.Clips[call][outer * 2 + 1].X);
            }
        }

        Assert.Equal(200, quad);
    }

    /// <summary>
    /// The sweep starts in the middle of an edge, so it meets the corners of the square at 1/8,
    /// 3/8, 5/8 and 7/8. Each corner passed adds a triangle: 0.5 passes two and needs three. A
    /// triangle is recorded as a quad of its own.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 1)]
    [InlineData(0.5f, 3)]
    [InlineData(0.9f, 5)]
    public void Clockwise_fill_passes_all_corners(float amount, int triangles)
    {
        batch.Pie(Matrix3x2.Identity, new Bounds(Vector2.Zero, new(100, 100)), amount, Color.White);
        batch.End();

        // Two more smooth the cut edges.
        Assert.Equal(triangles + 2, device.CallSizes.Single());
    }

    [Fact]
    public void Line_segments_are_joined_without_gaps()
    {
        batch.Line(Matrix3x2.Identity, [new(0, 0), new(100, 0), new(100, 0), new(100, 100)], 10, Color.White);
        batch.End();

        // A cap, two pieces, a cap; the double point adds nothing.
        Assert.Equal(4, device.CallSizes.Single());
        // Quad 1 is the first piece and quad 2 the second. The end edge of one (vertices 5 and 6)
        // must be the start edge of the other (8 and 11).
        Assert.Equal(device.Vertices[5].At, device.Vertices[8].At);
        Assert.Equal(device.Vertices[6].At, device.Vertices[11].At);
    }

    [Fact]
    public void Glow_adds_light_with_everything_that_is_drawn()
    {
        Bounds area = new(Vector2.Zero, new(50, 50));
        TextLayout text = new(new TextStyle { Size = 20, Outline = 0.1f });
        text.Set("OK");

        using (batch.Glow(0.2f))
        {
            batch.Sprite(new Sprite("a", Page(0), 0, 0, 8, 8, 1), Matrix3x2.Identity);
            batch.Text(text, Matrix3x2.Identity);
            batch.Rectangle(Matrix3x2.Identity, area, Color.White);
            batch.Gradient(Matrix3x2.Identity, area, Color.White, Color.Black);
            batch.Ellipse(Matrix3x2.Identity, area, Color.White);
            batch.Pie(Matrix3x2.Identity, area, 0.5f, Color.White);
            batch.Line(Matrix3x2.Identity, [new(0, 0), new(9, 9)], 2, Color.White);
        }

        batch.End();

        // Mode holds other data too, such as the clip index, so only the GLOW bits are compared.
        Assert.All(device.Vertices, vertex => Assert.Equal(Paint.GLOW, vertex.Mode & Paint.GLOW));
    }

    [Fact]
    public void After_the_driver_was_lost_a_text_is_written_anew()
    {
        TextLayout text = new(new TextStyle { Size = 20 });
        text.Set("OK");
        batch.Text(text, Matrix3x2.Identity);
        RecordingDevice renewed = new();

        // Neither batch reaches End here, so the letters are written during Text itself. Two on
        // each device show that the layout does not rely on what it wrote to the first one.
        new Batch(renewed).Text(text, Matrix3x2.Identity);

        Assert.Equal((2, 2), (device.Letters, renewed.Letters));
    }

    private static AtlasPage Page(int number) => Pages[number];

    /// <summary>
    /// Shared by the tests. Nine pages are one more than a draw call takes.
    /// </summary>
    private static readonly AtlasPage[] Pages =
        [.. Enumerable.Range(0, 9).Select(number => new AtlasPage { Number = number, Group = "common", Width = 2048, Height = 2048 })];
}
