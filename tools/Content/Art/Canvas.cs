using SkiaSharp;

namespace Content.Art;

/// <summary>The pixels of a region of a drawing. All positions are in pixels from the given origin.</summary>
internal sealed class Canvas : IDisposable
{
    private const int Bytes = 4;
    private const int Alpha = 3;

    private readonly SKRectI room;
    private readonly SKBitmap bitmap;
    private readonly SKMatrix view;

    public Canvas(SKRectI room, float scale, SKPoint origin)
    {
        this.room = room;
        bitmap = new SKBitmap(new SKImageInfo(room.Width, room.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        view = new SKMatrix(scale, 0, -origin.X * scale - room.Left, 0, scale, -origin.Y * scale - room.Top, 0, 0, 1);
    }

    public void Draw(SKPicture drawing)
    {
        using var canvas = new SKCanvas(bitmap);
        canvas.SetMatrix(view);
        canvas.DrawPicture(drawing);
    }

    public SKRectI FindPainted()
    {
        ReadOnlySpan<byte> pixels = bitmap.GetPixelSpan();
        int left = room.Width, top = room.Height, right = 0, bottom = 0;

        for (int y = 0; y < room.Height; y++)
        {
            ReadOnlySpan<byte> row = pixels.Slice(y * bitmap.RowBytes, room.Width * Bytes);
            int first = row.IndexOfAnyExcept((byte)0);

            if (first < 0)
                continue;

            left = Math.Min(left, first / Bytes);
            right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0) / Bytes + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }

        return bottom == 0
            ? SKRectI.Empty
            : new SKRectI(left + room.Left, top + room.Top, right + room.Left, bottom + room.Top);
    }

    /// <summary>The share of opaque pixels in the area.</summary>
    public float Coverage(SKRectI area)
    {
        ReadOnlySpan<byte> pixels = bitmap.GetPixelSpan();
        int count = 0;

        for (int y = Math.Max(area.Top, room.Top); y < Math.Min(area.Bottom, room.Bottom); y++)
        {
            for (int x = Math.Max(area.Left, room.Left); x < Math.Min(area.Right, room.Right); x++)
            {
                if (pixels[IndexOf(x, y) + Alpha] > 200)
                    count++;
            }
        }

        return (float)count / (area.Width * area.Height);
    }

    /// <summary>
    /// Copies an area. Its bleed repeats the outermost pixels of each side; for a picture that repeats, it takes those of the opposite side.
    /// </summary>
    public Picture Cut(SKRectI area, SKRectI bleed, bool isEndless)
    {
        ReadOnlySpan<byte> source = bitmap.GetPixelSpan();
        var picture = new Picture(area, bleed, []);
        byte[] pixels = new byte[picture.FullWidth * picture.FullHeight * Bytes];
        int target = 0;

        for (int row = area.Top - bleed.Top; row < area.Bottom + bleed.Bottom; row++)
        {
            int y = Math.Clamp(row, area.Top, area.Bottom - 1);

            for (int column = area.Left - bleed.Left; column < area.Right + bleed.Right; column++, target += Bytes)
            {
                int x = isEndless
                    ? area.Left + (column - area.Left + area.Width) % area.Width
                    : Math.Clamp(column, area.Left, area.Right - 1);

                if (x >= room.Left && x < room.Right && y >= room.Top && y < room.Bottom)
                    source.Slice(IndexOf(x, y), Bytes).CopyTo(pixels.AsSpan(target));
            }
        }

        return picture with { Pixels = pixels };
    }

    public void Dispose() => bitmap.Dispose();

    private int IndexOf(int x, int y) => (y - room.Top) * bitmap.RowBytes + (x - room.Left) * Bytes;
}
