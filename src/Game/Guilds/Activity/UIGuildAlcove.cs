using System.Numerics;
using Game.Meta;
using Game.UI;

namespace Game.Guilds;

/// <summary>The background of the guild's lists: a dark part of the hall's wall, with a line that describes the list.</summary>
internal sealed class UIGuildAlcove : Plate
{
    private const float Rim = 7;
    private const float FloorHeight = 66;

    /// <summary>With more rows, the table would be covered.</summary>
    private const int MostRowsAboveTable = 4;

    private static readonly Color Shadow = Color.Hex("1B1433");
    private static readonly Color Candlelight = Color.Hex("FF8A2F").WithAlpha(0.35f);

    private readonly Sprite wall = Sprites.Get("guild-hall/wall");
    private readonly Sprite floor = Sprites.Get("guild-hall/floor");
    private readonly Sprite table = Sprites.Get("guild-scenes/table");

    public UIGuildAlcove(string? caption = null) : base(Kit.Well)
    {
        Anchor = Anchor.Fill;
        if (caption != null)
            Add(new Label { Key = caption, Style = TextStyle.Body with { Size = 28 }, Anchor = Anchor.Top, Margin = new Edges(30, 26, 30, 0) });
    }

    /// <summary>The length of the list. Below a short one stands the guild's long table.</summary>
    public Func<int>? Rows { get; init; }

    protected override void Draw(Batch batch)
    {
        base.Draw(batch);
        Bounds inside = DrawnArea.GrownBy(-Rim);
        batch.Tiled(wall, inside, Vector2.Zero);
        batch.Gradient(Matrix3x2.Identity, inside, Shadow.WithAlpha(0.7f), Shadow.WithAlpha(0.25f));
        batch.Vignette(Matrix3x2.Identity, inside, Shadow.WithAlpha(0.7f), clear: 0.4f);
        if (Rows?.Invoke() <= MostRowsAboveTable)
            DrawTable(batch, inside);
    }

    private void DrawTable(Batch batch, Bounds inside)
    {
        float floorLine = inside.Bottom + FloorHeight;
        batch.Tiled(floor, inside with { Max = new Vector2(inside.Right, floorLine) }, new Vector2(0, floorLine));
        batch.Gradient(Matrix3x2.Identity, inside with { Max = new Vector2(inside.Right, floorLine) }, Shadow.WithAlpha(0.65f), Shadow.WithAlpha(0.35f));
        float scale = Math.Min(0.9f, inside.Size.X / (table.BoxSize.X + 40));
        Vector2 middle = new(inside.Centre.X, inside.Bottom + 12 + scale * table.BoxSize.Y / 2);
        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, inside);
        batch.Light(middle, table.BoxSize.X * 0.8f, Candlelight);
        batch.Centered(table, middle, scale: scale);
    }
}
