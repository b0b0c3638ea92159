namespace Engine;

/// <summary>Uploads atlas pages to the graphics card while a scene loads, and unloads those that the next scene does not need.</summary>
public sealed class PageKeeper
{
    /// <summary>The group that every scene needs; it is never unloaded.</summary>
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

    /// <summary>Reads a group ahead that the coming scene will load. Without a device nothing is unpacked.</summary>
    public void Expect(string group)
    {
        if (device is not null && !loaded.Contains(group))
            ReadAhead(group);
    }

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
        // Includes pages that were drawn without being preloaded.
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
