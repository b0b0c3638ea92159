using System.Numerics;

namespace Game.UI;

/// <summary>Fills its rectangle with a small repeated picture that scrolls at a constant speed.</summary>
public sealed class UIScrollBackground : Widget
{
    private readonly Sprite bg;
    private Vector2 rect;

    public UIScrollBackground(string bg)
    {
        this.bg = Sprites.Get(bg);
        Anchor = Anchor.Fill;
    }

    /// <summary>The speed in tiles per second.</summary>
    public Vector2 offsetScroll { get; init; }

    /// <summary>The size of a tile.</summary>
    public float TileSize { get; init; } = 240;

    public Color Tint { get; init; } = Color.White;

    protected override void OnUpdate(float delta)
    {
        rect += offsetScroll * delta;
        rect -= new Vector2(MathF.Floor(rect.X), MathF.Floor(rect.Y));
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, area);
        Vector2 size = bg.BoxSize * (TileSize * 0.5f / MathF.Max(bg.BoxSize.X, bg.BoxSize.Y));
        int across = (int)(area.Size.X / TileSize) + 2;
        int down = (int)(area.Size.Y / TileSize) + 2;
        for (int i = 0; i < across * down; i++)
        {
            // Every other row is shifted by half a tile.
            int row = i / across;
            Vector2 place = new Vector2(i % across + row % 2 * 0.5f, row) - Vector2.One * 0.5f + rect;
            batch.Image(bg, Matrix3x2.Identity, Bounds.Around(area.Centre - area.Size / 2 + place * TileSize, size), Tint);
        }
    }
}
