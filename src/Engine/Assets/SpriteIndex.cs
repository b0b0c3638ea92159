namespace Engine;

/// <summary>All sprites and pages, without pixels. Read once per process and never changed, so parallel battles share it.</summary>
public sealed class SpriteIndex
{
    /// <summary>The file with additional names for sprites. Each line has the new name and the sprite's own name.</summary>
    public const string SECOND_NAMES = "sprites.names";

    private readonly Dictionary<string, Sprite> sprites = [];
    private readonly Dictionary<string, List<Sprite>> drawings = [];

    public SpriteIndex(IReadOnlyList<AtlasPage> pages, IEnumerable<Sprite> sprites)
    {
        Pages = [.. pages, Placeholder.CreatePage(pages.Count)];

        foreach (Sprite sprite in sprites)
        {
            this.sprites.Add(sprite.Name, sprite);
            PartsFor(DrawingOf(sprite.Name)).Add(sprite);
        }
    }

    public IReadOnlyList<AtlasPage> Pages { get; }

    public IReadOnlyCollection<Sprite> All => sprites.Values;

    public static SpriteIndex Read(string folder)
    {
        List<AtlasPage> pages = [];
        List<Sprite> sprites = [];

        if (Directory.Exists(folder))
        {
            foreach (string file in Directory.GetFiles(folder, "*" + AtlasFile.ENDING).Order(StringComparer.Ordinal))
                AtlasFile.Read(file, pages, sprites);
        }

        var index = new SpriteIndex(pages, sprites);
        string names = Path.Combine(folder, SECOND_NAMES);

        foreach (string line in File.Exists(names) ? File.ReadLines(names) : [])
        {
            int middle = line.IndexOf(' ');
            index.TryAddName(line[..middle], line[(middle + 1)..]);
        }

        return index;
    }

    /// <summary>Adds another name for a sprite. Returns false if the name is taken or the sprite does not exist.</summary>
    public bool TryAddName(string name, string sprite) =>
        sprites.TryGetValue(sprite, out Sprite? known) && sprites.TryAdd(name, known);

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    /// <summary>The parts of a drawing such as "enemy-mossback", from back to front.</summary>
    public IReadOnlyList<Sprite> PartsOf(string drawing) => drawings.GetValueOrDefault(drawing) ?? [];

    public Sprite Missing(string name) => Placeholder.Create(name, Pages[^1]);

    private List<Sprite> PartsFor(string drawing) =>
        drawings.TryGetValue(drawing, out List<Sprite>? parts) ? parts : drawings[drawing] = [];

    private static string DrawingOf(string sprite)
    {
        int end = sprite.IndexOf('/');
        return end < 0 ? sprite : sprite[..end];
    }
}
