using System.Numerics;

namespace Engine;

/// <summary>
/// All sprites and pages, without pixels. Read once a process and never changed, so that battles side by side share it.
/// </summary>
public sealed class SpriteIndex
{
    public const string FILE = "sprites.index";

    private readonly Dictionary<string, Sprite> sprites;
    private readonly Dictionary<string, Sprite[]> drawings;

    public SpriteIndex(IReadOnlyList<AtlasPage> pages, IEnumerable<Sprite> sprites)
    {
        Pages = [.. pages, Placeholder.CreatePage(pages.Count)];
        this.sprites = sprites.ToDictionary(sprite => sprite.Name);
        drawings = this.sprites.Values.GroupBy(DrawingOf).ToDictionary(drawing => drawing.Key, drawing => drawing.ToArray());
    }

    public IReadOnlyList<AtlasPage> Pages { get; }

    public IReadOnlyCollection<Sprite> All => sprites.Values;

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    /// <summary>The parts of a drawing such as "enemy-walker", from back to front.</summary>
    public IReadOnlyList<Sprite> PartsOf(string drawing) => drawings.GetValueOrDefault(drawing) ?? [];

    public Sprite Missing(string name) => Placeholder.Create(name, Pages[^1]);

    private static string DrawingOf(Sprite sprite)
    {
        int end = sprite.Name.IndexOf('/');
        return end < 0 ? sprite.Name : sprite.Name[..end];
    }

    public static SpriteIndex Read(string folder)
    {
        string path = Path.Combine(folder, FILE);

        if (!File.Exists(path))
            return new SpriteIndex([], []);

        using var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(path)));
        var pages = new AtlasPage[reader.ReadInt32()];

        for (int i = 0; i < pages.Length; i++)
            pages[i] = ReadPage(reader, i, folder);

        var sprites = new Sprite[reader.ReadInt32()];

        for (int i = 0; i < sprites.Length; i++)
            sprites[i] = ReadSprite(reader, pages);

        return new SpriteIndex(pages, sprites);
    }

    public void Write(string folder)
    {
        using var writer = new BinaryWriter(File.Create(Path.Combine(folder, FILE)));
        AtlasPage[] stored = [.. Pages.Where(page => page.File is not null)];
        writer.Write(stored.Length);

        foreach (AtlasPage page in stored)
        {
            writer.Write(page.Group);
            writer.Write(page.Width);
            writer.Write(page.Height);
            writer.Write(Path.GetFileName(page.File!));
        }

        writer.Write(sprites.Count);

        foreach (Sprite sprite in sprites.Values)
            WriteSprite(writer, sprite);
    }

    private static AtlasPage ReadPage(BinaryReader reader, int number, string folder) => new()
    {
        Number = number,
        Group = reader.ReadString(),
        Width = reader.ReadInt32(),
        Height = reader.ReadInt32(),
        File = Path.Combine(folder, reader.ReadString()),
    };

    // Arguments and initialisers run in the order in which they are written, which is the order of the file.
    private static Sprite ReadSprite(BinaryReader reader, AtlasPage[] pages) => new(
        reader.ReadString(),
        pages[reader.ReadUInt16()],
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

    private static void WriteSprite(BinaryWriter writer, Sprite sprite)
    {
        writer.Write(sprite.Name);
        writer.Write((ushort)sprite.Page.Number);
        writer.Write((ushort)sprite.X);
        writer.Write((ushort)sprite.Y);
        writer.Write((ushort)sprite.Width);
        writer.Write((ushort)sprite.Height);
        writer.Write(sprite.Scale);
        Write(writer, sprite.Offset);
        Write(writer, sprite.Pivot);
        Write(writer, sprite.Margin);
        Write(writer, sprite.Slice);
        writer.Write(sprite.Parent ?? "");
        writer.Write(sprite.Instead ?? "");
        writer.Write(sprite.IsHidden);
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

        if (count == 0)
            return Sprite.NoPoints;

        var points = new Dictionary<string, Vector2>(count);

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
