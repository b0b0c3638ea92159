using Engine;
using SkiaSharp;

namespace Content.Sheets;

/// <summary>
/// Draws each exhibit as large as on a screen of 1920 x 1080, on dark and light ground, then at half the size, then in black:
/// a good sprite can be recognised by its outline.
/// </summary>
internal sealed class SheetPainter : IDisposable
{
    private const int Width = 1900;
    private const int Space = 20;

    private static readonly SKColor Dark = new(0x2A, 0x33, 0x48);
    private static readonly SKColor Light = new(0xC9, 0xD6, 0xD0);

    private static readonly (SKColor Ground, float Size, bool IsBlack)[] Bands =
    [
        (Dark, 1, false),
        (Light, 1, false),
        (Dark, 0.5f, false),
        (Light, 0.4f, true),
    ];

    private readonly Dictionary<AtlasPage, SKImage> pages = [];

    public void Paint(IReadOnlyList<Exhibit> exhibits, string file)
    {
        float[] heights = [.. Bands.Select(band => Lay(exhibits, band.Size).Height)];
        using var bitmap = new SKBitmap(Width, (int)heights.Sum());
        using var canvas = new SKCanvas(bitmap);
        float top = 0;

        for (int i = 0; i < Bands.Length; i++)
        {
            using var ground = new SKPaint { Color = Bands[i].Ground };
            canvas.DrawRect(0, top, Width, heights[i], ground);
            canvas.Save();
            canvas.Translate(0, top);
            PaintBand(canvas, exhibits, Bands[i].Size, Bands[i].IsBlack);
            canvas.Restore();
            top += heights[i];
        }

        using FileStream stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        foreach (SKImage page in pages.Values)
            page.Dispose();
    }

    private void PaintBand(SKCanvas canvas, IReadOnlyList<Exhibit> exhibits, float size, bool isBlack)
    {
        using var paint = new SKPaint();

        if (isBlack)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn);

        SKPoint[] places = Lay(exhibits, size).Places;

        for (int i = 0; i < exhibits.Count; i++)
        {
            canvas.Save();
            canvas.Translate(places[i]);
            canvas.Scale(size);
            canvas.Translate(-exhibits[i].Bounds.Left, -exhibits[i].Bounds.Top);

            foreach (Sprite part in exhibits[i].Parts)
                Paint(canvas, part, paint);

            canvas.Restore();
        }
    }

    private void Paint(SKCanvas canvas, Sprite sprite, SKPaint paint)
    {
        SKRect source = SKRect.Create(sprite.X, sprite.Y, sprite.Width, sprite.Height);
        SKRect target = SKRect.Create(sprite.Offset.X, sprite.Offset.Y, sprite.Size.X, sprite.Size.Y);
        canvas.DrawImage(ImageOf(sprite.Page), source, target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    private SKImage ImageOf(AtlasPage page)
    {
        if (pages.TryGetValue(page, out SKImage? image))
            return image;

        var info = new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using PagePixels pixels = page.ReadPixels();
        image = SKImage.FromPixelCopy(info, pixels.Bytes);
        return pages[page] = image;
    }

    private static (SKPoint[] Places, float Height) Lay(IReadOnlyList<Exhibit> exhibits, float size)
    {
        var places = new SKPoint[exhibits.Count];
        float x = Space, y = Space, row = 0;

        for (int i = 0; i < exhibits.Count; i++)
        {
            SKSize room = new(exhibits[i].Bounds.Width * size, exhibits[i].Bounds.Height * size);

            if (x > Space && x + room.Width + Space > Width)
                (x, y, row) = (Space, y + row + Space, 0);

            places[i] = new SKPoint(x, y);
            x += room.Width + Space;
            row = Math.Max(row, room.Height);
        }

        return (places, y + row + Space);
    }
}
