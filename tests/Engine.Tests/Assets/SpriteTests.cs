using System.Numerics;

namespace Engine.Tests;

public sealed class SpriteTests
{
    [Fact]
    public void Sprite_has_the_position_of_its_part_in_the_figure()
    {
        Sprite gun = Sprites.Get("hero/gun");

        Assert.Equal("arm.front", gun.Parent);
        Assert.Equal(new Vector2(141, 172), gun.Pivot);
        Assert.Equal(new Vector2(246, 157), gun.Points["muzzle"]);
        Assert.Equal(new Vector2(116, 226), gun.Points["root"]);

        // The drawing reaches from 107.5 to 247 and from 127.5 to 194.5; around it lies a fringe of two half units.
        AssertNear(new Vector2(106.5f, 126.5f), gun.Offset, 1);
        AssertNear(new Vector2(141.5f, 69), gun.Size, 1.5f);
    }

    [Fact]
    public void Parts_are_listed_from_back_to_front_with_their_alternatives()
    {
        IReadOnlyList<Sprite> parts = Sprites.PartsOf("hero");

        Assert.Equal(["scarf", "arm.back", "leg.back", "leg.front", "torso", "head", "eyes", "eyes.shut", "gun", "arm.front"],
            parts.Select(part => part.Name["hero/".Length..]));
        Assert.Equal(["hero/eyes.shut"], parts.Where(part => part.IsHidden).Select(part => part.Name));
        Assert.Equal("eyes", Sprites.Get("hero/eyes.shut").Instead);
    }

    [Theory]
    [InlineData("ui-kit/button.primary", 120, 96)]
    [InlineData("icons/gold", 128, 128)]
    [InlineData("guns/icon.Kunai", 128, 128)]
    [InlineData("world1-tiles/top.grass", 100, 100)]
    public void Sprite_boxes_have_the_sizes_expected_by_screens_and_maps(string name, float width, float height) =>
        AssertNear(new Vector2(width, height), Sprites.Get(name).BoxSize, 0.001f);

    [Fact]
    public void Tiles_and_backdrops_repeat_without_gaps()
    {
        Borders tile = Sprites.Get("world1-tiles/top").Margin;
        Assert.Equal((0, 0, 0), (tile.Left, tile.Right, tile.Bottom));
        Assert.True(tile.Top > 0, "the line on the ground hangs over");

        Assert.Equal(2000, Sprites.Get("world1-mid").Size.X);
        Assert.Equal(2000, Sprites.Get("world7-mid").Size.X);
    }

    [Fact]
    public void Missing_sprite_is_replaced_by_a_visible_placeholder()
    {
        Sprite missing = Sprites.Get("hero/third.arm");

        Assert.Equal("hero/third.arm", missing.Name);
        using PagePixels pixels = missing.Page.ReadPixels();
        Assert.True(pixels.Bytes.Contains((byte)220));
    }

    private static void AssertNear(Vector2 expected, Vector2 actual, float tolerance) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"{actual} is not near {expected}");
}
