using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The dark hall in which chests and boxes open. It covers the screen behind it.</summary>
internal sealed class UIRevealHall : Widget
{
    /// <summary>Where the chest stands, from the middle of the screen.</summary>
    public static readonly Vector2 Foot = new(0, -462);

    private const float FloorAboveFoot = 120;

    private static readonly Color Night = Color.Hex("0E0B20");
    private static readonly Color Wall = Color.Hex("261D52");

    private readonly Sprite bay = Sprites.Get("reveal/bay");
    private readonly Sprite dais = Sprites.Get("reveal/dais");

    public UIRevealHall()
    {
        Anchor = Anchor.Fill;
        Add(new UITweenFadeMove());
    }

    /// <summary>The light that falls out of the chest onto wall and floor.</summary>
    public Color Light { get; set; } = Wall;

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        float floor = Foot.Y + FloorAboveFoot;
        Vector2 size = bay.BoxSize;
        batch.Gradient(Matrix3x2.Identity, area, Night, Wall);
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(new Vector2(0, floor), new Vector2(2000, 1500)), Light.WithAlpha(0.5f), Light.WithAlpha(0));
        for (float left = -size.X / 2 - MathF.Ceiling(area.Size.X / 2 / size.X) * size.X; left < area.Right; left += size.X)
            batch.Image(bay, Matrix3x2.Identity, new Bounds(new Vector2(left, floor), new Vector2(left + size.X, MathF.Max(floor + size.Y, area.Top))), Color.White);
        batch.Gradient(Matrix3x2.Identity, area with { Max = new Vector2(area.Right, floor) }, Wall, Night);
        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(Foot, new Vector2(1500, 240)), Light.WithAlpha(0.55f), Light.WithAlpha(0));
        batch.Image(dais, Matrix3x2.Identity, Bounds.Around(Foot + new Vector2(0, -14), dais.BoxSize), Color.White);
        batch.Vignette(Matrix3x2.Identity, area, Night.WithAlpha(0.7f));
    }
}
