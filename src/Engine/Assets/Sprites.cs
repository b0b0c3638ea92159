namespace Engine;

/// <summary>
/// Static access to all sprites by name. Sizes are known without a window; pixels are only read for a graphics
/// device.
/// </summary>
public static class Sprites
{
    // Never changed, so parallel hosts share it.
    private static readonly Lazy<SpriteIndex> Shared = new(() => SpriteIndex.Read(ContentFolder.Path));

    public static SpriteIndex Index => Shared.Value;

    /// <summary>All atlas pages by their number.</summary>
    public static IReadOnlyList<AtlasPage> Pages => Index.Pages;

    /// <summary>Never fails: an unknown name returns a conspicuous placeholder and is logged once.</summary>
    public static Sprite Get(string name)
    {
        if (Index.Find(name) is { } sprite)
            return sprite;

        if (Host.IsRunning)
            Logger.Missing($"There is no sprite \"{name}\".");

        return Index.Missing(name);
    }

    public static bool Has(string name) => Index.Find(name) is not null;

    /// <summary>The parts of a drawing such as "enemy-mossback", from back to front.</summary>
    public static IReadOnlyList<Sprite> PartsOf(string drawing) => Index.PartsOf(drawing);

    /// <inheritdoc cref="PageKeeper.Load(string)"/>
    public static void Load(string group) => Host.Current.Pages.Load(group);

    /// <inheritdoc cref="PageKeeper.Load(Sprite)"/>
    public static void Load(Sprite picture) => Host.Current.Pages.Load(picture);
}
