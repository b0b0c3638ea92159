namespace Engine;

/// <summary>Uploads atlas pages to the graphics card while a scene loads, and unloads those that the next scene does not need.</summary>
public sealed class PageKeeper
{
    /// <summary>The group that every scene needs; it is never unloaded.</summary>
    public const string COMMON = "common";

    /// <summary>The number of pages unpacked at the same time. Each needs 20 MB meanwhile.</summary>
    private const int MaxUnpacking = 3;

    private readonly HashSet<string> wanted = [COMMON];
    private readonly HashSet<string> loaded = [];
    private IGraphicsDevice? device;

    internal PageKeeper(Host host) => host.Scenes.Changing += Release;

    /// <summary>Starts unpacking a group of pages on other threads, as they will be needed soon.</summary>
    public static void ReadAhead(string group)
    {
        foreach (AtlasPage page in Sprites.Pages.Where(page => page.Group == group).Take(MaxUnpacking))
            page.ReadAhead();
    }

    /// <summary>Sets the graphics device. Groups are uploaded on request, other pages when they are first drawn.</summary>
    public void Use(IGraphicsDevice card) => device = card;

    /// <summary>Starts unpacking a group that the next scene will load. Does nothing without a device.</summary>
    public void Expect(string group)
    {
        if (device is not null && !loaded.Contains(group))
            ReadAhead(group);
    }

    /// <summary>
    /// Loads a group of pages, such as "world1", for the next scene. Used as a preparation of a scene. Without a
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

        // Unpacking is the slowest part, so it runs on other threads, a few pages ahead of the upload.
        for (int i = 0; i < pages.Length; i++)
        {
            for (int ahead = i; ahead < Math.Min(i + MaxUnpacking, pages.Length); ahead++)
                pages[ahead].ReadAhead();

            device.Load(pages[i]);
            // The page may already be on the device.
            pages[i].Forget();
        }

        PagePixels.FreeSpare();
    }

    /// <summary>Loads only the page with this sprite, for groups of which one picture is shown at a time.</summary>
    public void Load(Sprite picture)
    {
        wanted.Add(picture.Page.Group);
        device?.Load(picture.Page);
    }

    private void Release()
    {
        // Includes pages that were drawn without being loaded before.
        foreach (AtlasPage page in Sprites.Pages.Where(page => !wanted.Contains(page.Group)))
            device?.Unload(page);

        loaded.IntersectWith(wanted);
        wanted.Clear();
        wanted.Add(COMMON);
    }
}

public sealed partial class Host
{
    /// <summary>The pages in the graphics card's memory.</summary>
    public PageKeeper Pages => field ??= new PageKeeper(this);
}
