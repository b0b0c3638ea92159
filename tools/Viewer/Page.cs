using Engine;

namespace Viewer;

/// <summary>A way to look at one kind of thing. A new kind is a subclass in `Pages`; it is found by its base class.</summary>
internal abstract class Page
{
    public static readonly Page[] All =
    [
        .. from type in typeof(Page).Assembly.GetTypes()
           where type.IsSubclassOf(typeof(Page)) && !type.IsAbstract
           orderby type == typeof(TemplatePage), type.Name
           select (Page)Activator.CreateInstance(type)!,
    ];

    /// <summary>How one asks for it, for people: "Sprite/hero".</summary>
    public abstract string Address { get; }

    /// <summary>What it shows, in a few words.</summary>
    public abstract string Shows { get; }

    /// <summary>Puts what is asked for into the scene.</summary>
    public abstract void Build(SceneObject root, string address);

    /// <summary>By the first part of the address; all others are templates of the game.</summary>
    protected virtual bool Fits(string address) => address.Split('/')[0] == Address.Split('/')[0];

    public static Page Find(Host host, string address) =>
        host.Templates.Has(address) ? All[^1] : All.FirstOrDefault(page => page.Fits(address), All[^1]);

    /// <summary>One plain colour behind everything.</summary>
    protected static void AddGround(SceneObject root, Color? colour = null) => root.Add(new SceneObject("Ground")
    {
        Components = [new VeilGraphic { Tint = colour ?? Color.Hex("5E9F97"), DrawLayer = -1 }],
    });

    /// <summary>The part of an address behind the kind: "hero/head" of "Sprite/hero/head".</summary>
    protected static string RestOf(string address) => address[(address.IndexOf('/') + 1)..];
}
