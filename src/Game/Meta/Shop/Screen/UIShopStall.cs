using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The shop's opaque background: a wall of planks between a striped awning and the counter.</summary>
internal sealed class UIShopStall : Widget
{
    public const float AwningHeight = 176;
    public const float CounterHeight = 144;

    private static readonly Color Shade = Color.Hex("14102A");

    private readonly Sprite wall = Sprites.Get("shop/wall");
    private readonly Sprite awning = Sprites.Get("shop/awning");
    private readonly Sprite counter = Sprites.Get("shop/counter");

    public UIShopStall()
    {
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
        Add(new UITweenFadeMove());
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        Repeat(batch, wall, area.Bottom, area.Size.Y);
        batch.Gradient(Matrix3x2.Identity, area with { Min = new Vector2(area.Left, area.Top - 2.4f * AwningHeight) }, Shade, Shade.WithAlpha(0));
        batch.Vignette(Matrix3x2.Identity, area, Shade.WithAlpha(0.5f));
        Repeat(batch, counter, area.Bottom, CounterHeight);
        Repeat(batch, awning, area.Top - AwningHeight, AwningHeight);
    }

    /// <summary>Lays copies side by side over the whole width, symmetrically about the middle.</summary>
    private void Repeat(Batch batch, Sprite tile, float bottom, float height)
    {
        float width = tile.BoxSize.X;
        for (float left = -MathF.Ceiling(DrawnArea.Size.X / 2 / width) * width; left < DrawnArea.Right; left += width)
            batch.Image(tile, Matrix3x2.Identity, new Bounds(new Vector2(left, bottom), new Vector2(left + width, bottom + height)), Color.White);
    }
}
