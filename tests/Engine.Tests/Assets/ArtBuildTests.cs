using System.Numerics;
using Content;
using Content.Art;

namespace Engine.Tests;

public sealed class ArtBuildTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("art").FullName;

    private Workspace Workspace => new(folder);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("<g id='a' data-muzle='0 0'><rect width='9' height='9'/></g>", "nothing reads data-muzle")]
    [InlineData("<g id='a'><rect width='9' height='9' filter='url(#a)'/></g>", "in part \"a\", <rect>: sprites have no filter")]
    [InlineData("<g id='a'><text>Hi</text></g>", "in part \"a\", <text>: sprites are made of")]
    [InlineData("<g id='a'><path id='p' d='M0 0L9 x'/></g>", "in part \"a\", <path id=\"p\">: its path cannot be read")]
    [InlineData("<g id='a'><path d='M0 0H9V9H0ZM6 2V7H15V2Z'/></g>", "there is a hole where two of its shapes overlap")]
    [InlineData("<g id='a'><use href='#hood'/></g>", "in part \"a\", <use>: there is no \"hood\"")]
    [InlineData("<g id='a'><circle r='9' fill='orange'/></g>", "fill=\"orange\" is no colour")]
    [InlineData("<g id='a' data-joint='12'><circle r='9'/></g>", "data-joint=\"12\" should hold 2 numbers")]
    [InlineData("<g id='a' data-parent='torso'><circle r='9'/></g>", "there is no part \"torso\"")]
    [InlineData("<g id='a'><circle r='0'/></g>", "part \"thing/a\" paints nothing")]
    [InlineData("<g id='a'>", "end tag")]
    public void Error_names_the_drawing_and_the_invalid_element(string content, string message)
    {
        Draw("common/battle/thing", content);

        BrokenContentException broken = Assert.Throws<BrokenContentException>(() => ArtBuild.Run(Workspace));

        Assert.Contains(message, Assert.Single(broken.Problems).ToString());
        Assert.Contains("thing.svg(", broken.Message);
    }

    [Fact]
    public void Build_skips_unchanged_groups()
    {
        Draw("common/battle/thing", "<g id='a'><circle r='9' fill='#FF0000'/></g>");
        Draw("world1/battle/other", "<g id='a'><circle r='9' fill='#FF0000'/></g>");
        Build();
        DateTime common = PageTime("common"), world = PageTime("world1");

        Draw("common/battle/thing", "<g id='a'><circle r='9' fill='#0000FF'/></g>");
        SpriteIndex index = Build();

        Assert.Equal([0, 0, 255, 255], MiddleOf(index.Find("thing/a")!));
        Assert.NotEqual(common, PageTime("common"));
        Assert.Equal(world, PageTime("world1"));
    }

    [Fact]
    public void World_without_own_scenery_uses_recoloured_scenery_of_world_1()
    {
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Art).FullName, "colours.txt"), """
            tones  sky    grass
            world1 0000FF 00FF00
            world2 FF0000 FFFF00
            mix 008080 sky grass .5
            copy night-sky world1-far 0000FF>000000
            """);
        Draw("world1/backdrop/world1-far", "<rect width='40' height='40' fill='#0000FF'/>");
        Draw("world1/tiles/world1-tiles", "<g id='a' data-cell='0 0'><rect width='100' height='100' fill='#008080'/></g>");

        SpriteIndex index = Build();
        Assert.Equal([255, 0, 0, 255], MiddleOf(index.Find("world2-far")!));
        Assert.Equal([255, 128, 0, 255], MiddleOf(index.Find("world2-tiles/a")!));
        Assert.Equal([0, 0, 0, 255], MiddleOf(index.Find("night-sky")!));

        Draw("world2/backdrop/world2-far", "<rect width='40' height='40' fill='#FFFFFF'/>");
        Assert.Equal([255, 255, 255, 255], MiddleOf(Build().Find("world2-far")!));
    }

    [Fact]
    public void Drawing_can_include_parts_of_other_drawings()
    {
        Draw("common/battle/dot", "<defs><circle id='d' r='9'/></defs><g id='a'><use href='#d' fill='#FF0000'/></g>");
        Draw("common/pictures/poster", "<use href='../battle/dot.svg#a' transform='translate(20 20)'/>");
        Assert.Equal([255, 0, 0, 255], MiddleOf(Build().Find("poster")!));

        Draw("common/pictures/poster", "<use href='../battle/dot.svg#b'/>");
        Assert.Contains("there is no \"dot--b\"", Assert.Throws<BrokenContentException>(Build).Message);
    }

    [Theory]
    [InlineData("<g id='a'>", "end tag")]
    [InlineData("<g id='a'><use href=''/></g>", "there is no \"\"")]
    [InlineData("<g id='a'><circle r='9' fill='url(#'/></g>", "is no colour")]
    public void Error_in_a_drawing_is_named_though_others_include_its_parts(string content, string message)
    {
        Draw("common/battle/dot", content);
        Draw("common/pictures/poster", "<use href='../battle/dot.svg#a'/>");
        Draw("menu/pictures/wall", "<use href='../../common/pictures/poster.svg#'/>");

        BrokenContentException broken = Assert.Throws<BrokenContentException>(Build);

        Assert.Matches($"dot.svg.*{message}", broken.Problems.First().ToString());
        Assert.DoesNotContain("dot--", broken.Message);
    }

    [Theory]
    [InlineData("0 0 40 40")]
    [InlineData("-10 -20 60 80")]
    public void Picture_and_joint_share_the_coordinates_of_the_drawing(string view)
    {
        Draw("common/figures/thing", "<g id='a' data-joint='10 30'><rect x='10' y='20' width='8' height='10'/></g>", view);

        Sprite sprite = Build().Find("thing/a")!;

        // One unit of transparent border surrounds the rectangle.
        Assert.Equal(new Vector2(9, 19), sprite.Offset);
        Assert.Equal(new Vector2(10, 30), sprite.Pivot);
    }

    [Fact]
    public void Opaque_pictures_have_enough_padding_for_mipmaps()
    {
        Draw("common/pictures/card", "<rect width='40' height='40' fill='#FF0000'/>");
        Draw("common/battle/dot", "<g id='a'><circle r='9' fill='#0000FF'/></g>");

        SpriteIndex index = Build();
        (Sprite card, Sprite dot) = (index.Find("card")!, index.Find("dot/a")!);

        int across = Math.Max(dot.X - card.X - card.Width, card.X - dot.X - dot.Width);
        int down = Math.Max(dot.Y - card.Y - card.Height, card.Y - dot.Y - dot.Height);
        Assert.InRange(Math.Max(across, down), 7, 40);
    }

    [Fact]
    public void Sprite_can_have_several_names()
    {
        Draw("common/battle/dot", "<g id='a'><circle r='9'/></g>");
        string names = Path.Combine(Art, "names.txt");

        File.WriteAllText(names, "# comment\n\nStat/Hp  dot/a\n");
        Assert.Equal("dot/a", Build().Find("Stat/Hp")!.Name);

        File.WriteAllText(names, "Stat/Hp dot/a\nStat/Dmg dot/b\n");
        Assert.Contains("names.txt(2,1): error CONTENT: there is no sprite \"dot/b\"", Assert.Throws<BrokenContentException>(Build).Message);
    }

    [Fact]
    public void Damaged_page_shows_the_placeholder_pattern()
    {
        Draw("common/battle/dot", "<g id='a'><circle r='9' fill='#0000FF'/></g>");
        Sprite dot = Build().Find("dot/a")!;
        using Host host = new();

        File.WriteAllBytes(dot.Page.File!, [1, 2, 3]);

        Assert.Equal(255, MiddleOf(dot)[0]);
        Assert.Contains("cannot be read", Assert.Single(host.Log.Lines).Text);
    }

    private string Art => Path.Combine(folder, "content", "art");

    private SpriteIndex Build()
    {
        ArtBuild.Run(Workspace);
        return SpriteIndex.Read(Workspace.Output);
    }

    private void Draw(string name, string content, string view = "0 0 40 40")
    {
        string file = Path.Combine(Art, name + ".svg");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='{view}'>{content}</svg>");
    }

    private DateTime PageTime(string group) => File.GetLastWriteTimeUtc(Path.Combine(Workspace.Output, group + ".0.page"));

    private static byte[] MiddleOf(Sprite sprite)
    {
        int middle = (sprite.Y + sprite.Height / 2) * sprite.Page.Width + sprite.X + sprite.Width / 2;
        using PagePixels pixels = sprite.Page.ReadPixels();
        return pixels.Bytes[(middle * 4)..(middle * 4 + 4)].ToArray();
    }
}
