using System.Numerics;

namespace Engine.Tests;

public sealed class PageKeeperTests
{
    [Fact]
    public void Pages_are_loaded_and_unloaded_with_their_scene()
    {
        using Host host = new();
        var card = new Card();
        host.Pages.Use(card);
        Sprites.Load(PageKeeper.COMMON);
        Scenes.Add("Battle", _ => { }, () => Sprites.Load("world1"));
        Scenes.Add("Home", _ => { });

        Open(host, "Battle");
        Assert.Equal(["common", "world1"], card.Groups);

        Open(host, "Battle");
        Assert.Equal(["common", "world1"], card.Groups);
        Assert.Equal(card.Pages.Count, card.Loads);

        Open(host, "Home");
        Assert.Equal(["common"], card.Groups);
    }

    [Fact]
    public void Loading_one_sprite_loads_only_its_page()
    {
        using Host host = new();
        var card = new Card();
        host.Pages.Use(card);

        Sprites.Load(Sprites.Get("loading-2"));

        Assert.Single(card.Pages, page => page.Group == "pictures");
    }

    private static void Open(Host host, string scene)
    {
        SceneLoad load = Scenes.Open(scene);

        while (!load.WasShown)
            host.Frame();
    }

    private sealed class Card : IGraphicsDevice
    {
        public HashSet<AtlasPage> Pages { get; } = [];
        public int Loads { get; private set; }
        public IEnumerable<string> Groups => Pages.Select(page => page.Group).Distinct().Order();
        public Vector2 Size => new(1920, 1080);

        public void Load(AtlasPage page)
        {
            using PagePixels pixels = page.ReadPixels();
            Assert.Equal(MipChain.SizeOf(page.Width, page.Height), pixels.Bytes.Length);
            Pages.Add(page);
            Loads++;
        }

        public void Unload(AtlasPage page) => Pages.Remove(page);

        public void WriteLetters(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) { }

        public void Draw(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<AtlasPage?> pages, ReadOnlySpan<Vector4> clips) { }
    }
}
