/*
 * Stores the page sizes and sprites of one group in a binary file and appends them to shared lists
 * when read. The layout has no field names or lengths, so reading and writing must list the same
 * fields in the same order with the same types: key, page count, page sizes, sprite count,
 * sprites. A change to one side needs the same change to the other, and existing files must then
 * be rebuilt. Pixels are kept apart, in one file per page.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// The index file of a group of atlas pages. It starts with a hash of the group's sources, so that the content build can skip
/// unchanged groups.
/// </summary>
public static class AtlasFile
{
    public const string ENDING = ".atlas";

    /// <summary>
    /// Reads just the string at the start, so checking a group does not parse its sprites. Null
    /// means that there is no file yet.
    /// </summary>
    public static string? ReadKey(string path)
    {
        if (!File.Exists(path))
            return null;

        using var reader = new BinaryReader(File.OpenRead(path));
        return reader.ReadString();
    }

    /// <summary>Adds the group's pages and sprites to those of other groups.</summary>
    public static void Read(string path, List<AtlasPage> pages, List<Sprite> sprites)
    {
        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(path)));
        // The key is skipped, as the page count follows it.
        reader.ReadString();
        string group = Path.GetFileNameWithoutExtension(path);
        // Sprites store their page relative to the group. With 3 pages already in the list, first
        // is 3, and a sprite with page byte 1 gets pages[4].
        int first = pages.Count;
        int pageCount = reader.ReadByte();

        for (int i = 0; i < pageCount; i++)
        {
            pages.Add(new AtlasPage
            {
                Number = pages.Count,
                Group = group,
                Width = reader.ReadUInt16(),
                Height = reader.ReadUInt16(),
                File = PageFile(path, i),
            });
        }

        int spriteCount = reader.ReadInt32();

        for (int i = 0; i < spriteCount; i++)
            sprites.Add(ReadSprite(reader, pages, first));
    }

    public static void Write(string path, string key, IReadOnlyList<AtlasPage> pages, IReadOnlyCollection<Sprite> sprites) =>
        AtomicFile.Write(path, file => Write(file, key, pages, sprites));

    private static void Write(Stream file, string key, IReadOnlyList<AtlasPage> pages, IReadOnlyCollection<Sprite> sprites)
    {
        // Disposing the writer flushes it and closes the stream, which happens before AtomicFile
        // renames the finished file.
        using var writer = new BinaryWriter(file);
        writer.Write(key);
        // One byte, so a group can have up to 255 pages. Width and height are limited to 65535 by
        // their two bytes.
        writer.Write((byte)pages.Count);

        foreach (AtlasPage page in pages)
        {
            writer.Write((ushort)page.Width);
            writer.Write((ushort)page.Height);
        }

        writer.Write(sprites.Count);

        // Pages must be numbered consecutively in list order, since the reader finds a page by its
        // distance from the first.
        foreach (Sprite sprite in sprites)
            WriteSprite(writer, sprite, pages[0].Number);
    }

    /// <summary>
    /// Replaces the ending: "world1.atlas" and page 0 give "world1.0.page". The page index counts
    /// within the group, not across all pages.
    /// </summary>
    public static string PageFile(string path, int page) => Path.ChangeExtension(path, $".{page}.page");

    // C# evaluates arguments and initialisers in the order in which they are written, which matches the file.
    private static Sprite ReadSprite(BinaryReader reader, List<AtlasPage> pages, int firstPage) => new(
        reader.ReadString(),
        pages[firstPage + reader.ReadByte()],
        reader.ReadUInt16(),
        reader.ReadUInt16(),
        reader.ReadUInt16(),
        reader.ReadUInt16(),
        reader.ReadSingle())
    {
        Offset = ReadVector(reader),
        Pivot = ReadVector(reader),
        Margin = ReadBorders(reader),
        Slice = ReadBorders(reader),
        Parent = ReadText(reader),
        Instead = ReadText(reader),
        IsHidden = reader.ReadBoolean(),
        Points = ReadPoints(reader),
    };

    private static void WriteSprite(BinaryWriter writer, Sprite sprite, int firstPage)
    {
        writer.Write(sprite.Name);
        // Page number 4 in a group that starts at 3 is stored as 1.
        writer.Write((byte)(sprite.Page.Number - firstPage));
        writer.Write((ushort)sprite.X);
        writer.Write((ushort)sprite.Y);
        writer.Write((ushort)sprite.Width);
        writer.Write((ushort)sprite.Height);
        writer.Write(sprite.Scale);
        Write(writer, sprite.Offset);
        Write(writer, sprite.Pivot);
        Write(writer, sprite.Margin);
        Write(writer, sprite.Slice);
        // The format has no null, so an absent name is stored as an empty string, which ReadText
        // turns back into null.
        writer.Write(sprite.Parent ?? "");
        writer.Write(sprite.Instead ?? "");
        writer.Write(sprite.IsHidden);
        // One byte, so a sprite can have up to 255 points.
        writer.Write((byte)sprite.Points.Count);

        foreach ((string name, Vector2 at) in sprite.Points)
        {
            writer.Write(name);
            Write(writer, at);
        }
    }

    private static Vector2 ReadVector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle());

    private static Borders ReadBorders(BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    private static string? ReadText(BinaryReader reader) => reader.ReadString() is { Length: > 0 } text ? text : null;

    private static IReadOnlyDictionary<string, Vector2> ReadPoints(BinaryReader reader)
    {
        int count = reader.ReadByte();

        // Sprites without points share one empty dictionary instead of allocating their own.
        if (count == 0)
            return Sprite.NoPoints;

        var points = new Dictionary<string, Vector2>(count);

        // The name is read before its position, as arguments are evaluated from left to right. A
        // repeated name throws.
        for (int i = 0; i < count; i++)
            points.Add(reader.ReadString(), ReadVector(reader));

        return points;
    }

    private static void Write(BinaryWriter writer, Vector2 value)
    {
        writer.Write(value.X);
        writer.Write(value.Y);
    }

    private static void Write(BinaryWriter writer, Borders value)
    {
        writer.Write(value.Left);
        writer.Write(value.Top);
        writer.Write(value.Right);
        writer.Write(value.Bottom);
    }
}
