namespace Engine;

/// <summary>All pictures by name. What they measure is known without a window too; pixels only a device asks for.</summary>
public static class Sprites
{
    private static readonly Lazy<SpriteIndex> Index = new(() => SpriteIndex.Read(ContentFolder.Path));

    /// <summary>Never fails: an unknown name gives a loud chequered square.</summary>
    public static Sprite Get(string name) => Index.Value.Find(name) ?? Index.Value.Missing(name);

    public static bool Has(string name) => Index.Value.Find(name) is not null;

    /// <summary>The parts of a drawing such as "enemy-walker", from back to front.</summary>
    public static IReadOnlyList<Sprite> PartsOf(string drawing) => Index.Value.PartsOf(drawing);

    /// <summary>All atlas pages, by their number.</summary>
    public static IReadOnlyList<AtlasPage> Pages => Index.Value.Pages;
}
