namespace Engine;

/// <summary>
/// Brings atlas pages to the graphics card while a scene loads, so that nothing has to be read once it is shown, and
/// takes them away when the next scene does not ask for them.
/// </summary>
public sealed class PageKeeper
{
    /// <summary>What every scene needs; once loaded, it stays.</summary>
    public const string COMMON = "common";

    /// <summary>Pages that are unpacked at the same time; each takes 20 MB meanwhile.</summary>
    private const int Ahead = 3;

    private readonly HashSet<string> wanted = [COMMON];
    private readonly HashSet<string> loaded = [];
    private IGraphicsDevice? device;

    internal PageKeeper(Host host) => host.Scenes.Changing += Release;

    /// <summary>Begins to unpack the pages of a group on other cores; they are asked for soon.</summary>
    public static void ReadAhead(string group)
    {
        foreach (AtlasPage page in Sprites.Pages.Where(page => page.Group == group).Take(Ahead))
            page.ReadAhead();
    }

    /// <summary>From now on pages go to this card: groups when they are asked for, others when they are first drawn.</summary>
    public void Use(IGraphicsDevice card) => device = card;

    /// <summary>
    /// Loads a group of pages such as "world1" for the coming scene. Meant as one of its preparations; without a
    /// device it only checks the name.
    /// </summary>
    public void Load(string group)
    {
        AtlasPage[] pages = [.. Sprites.Pages.Where(page => page.Group == group)];

        if (pages.Length == 0)
            Logger.Missing($"There is no group of pictures \"{group}\".");

        wanted.Add(group);

        if (device is null || !loaded.Add(group))
            return;

        // Unpacking takes longest and runs on other cores, a few pages ahead of the card.
        for (int i = 0; i < pages.Length; i++)
        {
            for (int ahead = i; ahead < Math.Min(i + Ahead, pages.Length); ahead++)
                pages[ahead].ReadAhead();

            device.Load(pages[i]);
            // The card may have had it already.
            pages[i].Forget();
        }

        PagePixels.FreeSpare();
    }

    /// <summary>Loads only the page on which a picture lies; for groups of which one picture is shown at a time.</summary>
    public void Load(Sprite picture)
    {
        wanted.Add(picture.Page.Group);
        device?.Load(picture.Page);
    }

    private void Release()
    {
        // Also pages that nobody announced but somebody drew.
        foreach (AtlasPage page in Sprites.Pages.Where(page => !wanted.Contains(page.Group)))
            device?.Unload(page);

        loaded.IntersectWith(wanted);
        wanted.Clear();
        wanted.Add(COMMON);
    }
}

public sealed partial class Host
{
    /// <summary>The pictures in the graphics card's memory.</summary>
    public PageKeeper Pages => field ??= new PageKeeper(this);
}
