using System.IO.Compression;
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Content.Art;

/// <summary>Packs the pictures of a group into pages, and writes the pages and the list of their sprites.</summary>
internal static class GroupPacker
{
    private const int PageSize = 2048;
    private const int Gap = 1;

    /// <summary>The space around opaque edges, which would otherwise show as a line beside their neighbours when drawn small.</summary>
    private const int Margin = 6;
    private const int Bytes = 4;

    public static void Write(string file, string key, IReadOnlyList<(Part Part, Picture Picture)> sprites)
    {
        Spot[] spots = Place(sprites, out List<Packer> packers);

        AtlasPage[] pages =
        [
            .. packers.Select((packer, number) => new AtlasPage
            {
                Number = number,
                Group = Path.GetFileNameWithoutExtension(file),
                Width = PageSize,
                Height = packer.Height,
            }),
        ];

        // If the build is interrupted, the old list must not describe new pages.
        File.Delete(file);
        Parallel.ForEach(pages, page => WritePage(file, page, sprites, spots));
        DeletePagesFrom(file, pages.Length);

        // Written last, as its key marks all pages as complete.
        AtlasFile.Write(file, key, pages, [.. sprites.Select((sprite, i) => Describe(sprite.Part, sprite.Picture, spots[i], pages))]);
    }

    private static Spot[] Place(IReadOnlyList<(Part Part, Picture Picture)> sprites, out List<Packer> packers)
    {
        packers = [];
        var spots = new Spot[sprites.Count];

        foreach (int i in Enumerable.Range(0, sprites.Count).OrderByDescending(i => sprites[i].Picture.FullHeight))
            spots[i] = Place(sprites[i].Picture, packers);

        return spots;
    }

    private static Spot Place(Picture picture, List<Packer> packers)
    {
        int margin = picture.Bleed == SKRectI.Empty ? 0 : Margin;

        for (int page = 0; ; page++)
        {
            if (page == packers.Count)
                packers.Add(new Packer(PageSize, PageSize));

            if (packers[page].TryPlace(picture.FullWidth + margin * 2 + Gap, picture.FullHeight + margin * 2 + Gap, out int x, out int y))
                return new Spot(page, x + margin, y + margin);
        }
    }

    private static void WritePage(string file, AtlasPage page, IReadOnlyList<(Part Part, Picture Picture)> sprites, Spot[] spots)
    {
        byte[] pixels = new byte[page.Width * page.Height * Bytes];

        for (int i = 0; i < spots.Length; i++)
        {
            if (spots[i].Page == page.Number)
                Copy(sprites[i].Picture, pixels, spots[i], page.Width);
        }

        AtomicFile.Write(AtlasFile.PageFile(file, page.Number), target =>
        {
            using var stream = new DeflateStream(target, CompressionLevel.SmallestSize);
            stream.Write(pixels);
        });
    }

    private static void Copy(Picture picture, byte[] page, Spot spot, int pageWidth)
    {
        int length = picture.FullWidth * Bytes;

        for (int row = 0; row < picture.FullHeight; row++)
            picture.Pixels.AsSpan(row * length, length).CopyTo(page.AsSpan(((spot.Y + row) * pageWidth + spot.X) * Bytes));
    }

    private static void DeletePagesFrom(string file, int first)
    {
        for (int page = first; File.Exists(AtlasFile.PageFile(file, page)); page++)
            File.Delete(AtlasFile.PageFile(file, page));
    }

    private static Sprite Describe(Part part, Picture picture, Spot spot, AtlasPage[] pages)
    {
        float scale = part.Scale;
        SKRectI area = picture.Area;
        SKPoint origin = part.Box?.Location ?? SKPoint.Empty;
        var offset = new Vector2(origin.X + area.Left / scale, origin.Y + area.Top / scale);
        var size = new Vector2(area.Width, area.Height) / scale;
        float fringe = PartPainter.FRINGE / scale;

        return new Sprite(
            part.Name, pages[spot.Page], spot.X + picture.Bleed.Left, spot.Y + picture.Bleed.Top, area.Width, area.Height, scale)
        {
            Offset = offset,
            Pivot = VectorOf(part.Joint ?? part.Foot) ?? VectorOf(part.Box) ?? offset + size / 2,
            Margin = part.Box is { } box
                ? new Borders(box.Left - offset.X, box.Top - offset.Y, offset.X + size.X - box.Right, offset.Y + size.Y - box.Bottom)
                : new Borders(fringe, fringe, fringe, fringe),
            Slice = new Borders(part.Slice.Left, part.Slice.Top, part.Slice.Right, part.Slice.Bottom),
            Parent = part.Parent,
            Instead = part.Instead,
            IsHidden = part.IsHidden,
            Points = PointsOf(part, picture, offset),
        };
    }

    private static Dictionary<string, Vector2> PointsOf(Part part, Picture picture, Vector2 offset)
    {
        var points = new Dictionary<string, Vector2>();
        Add("joint", part.Joint);
        Add("foot", part.Foot);
        Add("muzzle", part.Muzzle);
        Add("root", part.Root);

        // A landscape moves so that its strips hide what stands behind them.
        if (part.Foot is not null && part.Joining.HasFlag(Joining.Left | Joining.Right | Joining.Bottom))
            points.Add("solid", new Vector2(0, offset.Y + picture.FirstSolidRow / part.Scale));

        return points;

        void Add(string name, SKPoint? point)
        {
            if (VectorOf(point) is { } place)
                points.Add(name, place);
        }
    }

    private static Vector2? VectorOf(SKPoint? point) => point is { } place ? new Vector2(place.X, place.Y) : null;

    private static Vector2? VectorOf(SKRect? box) => box is { } area ? new Vector2(area.MidX, area.MidY) : null;

    private readonly record struct Spot(int Page, int X, int Y);
}
