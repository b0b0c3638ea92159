using System.Numerics;
using Game.Meta;
using Game.UI;

namespace Game.Guilds;

/// <summary>The background of an activity page: a dark part of the hall's wall, with a line that describes the page.</summary>
internal sealed class UIGuildAlcove : Plate
{
    private const float Rim = 7;

    private static readonly Color Shadow = Color.Hex("1B1433");

    private readonly Sprite wall = Sprites.Get("guild-hall/wall");

    public UIGuildAlcove(string? caption = null) : base(Kit.Well)
    {
        Anchor = Anchor.Fill;
        if (caption != null)
            Add(new Label { Key = caption, Style = TextStyle.Body with { Size = 28 }, Anchor = Anchor.Top, Margin = new Edges(30, 26, 30, 0) });
    }

    protected override void Draw(Batch batch)
    {
        base.Draw(batch);
        Bounds inside = DrawnArea.GrownBy(-Rim);
        batch.Tiled(wall, inside, Vector2.Zero);
        batch.Gradient(Matrix3x2.Identity, inside, Shadow.WithAlpha(0.7f), Shadow.WithAlpha(0.25f));
        batch.Vignette(Matrix3x2.Identity, inside, Shadow.WithAlpha(0.7f), clear: 0.4f);
    }
}
