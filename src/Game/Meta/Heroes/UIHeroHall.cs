using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The opaque background of the hero and skin screens: a row of arches whose sky takes the shown hero's element colour.</summary>
public sealed class UIHeroHall : Widget
{
    private const float BlendSpeed = 7;

    /// <summary>The pedestal's base lies this far above the lower edge of a bay.</summary>
    private const float BaseInBay = 10;

    private static readonly Color Night = Color.Hex("14102A");
    private static readonly Color Dusk = Color.Hex("3A2A78");
    private static readonly Color Floor = Color.Hex("3A3070");

    private readonly Sprite bay = Sprites.Get("hero-hall/bay");
    private readonly UIHeroPedestal pedestal;
    private Color? sky;

    /// <param name="pedestal">Drawn in front of the middle of an arch, wherever the screen places it.</param>
    public UIHeroHall(UIHeroPedestal pedestal)
    {
        this.pedestal = pedestal;
        Anchor = Anchor.Fill;
        TouchMode = TouchMode.Blocked;
        Add(new UITweenFadeMove());
    }

    protected override void OnUpdate(float delta)
    {
        Color wanted = pedestal.Actor.Hero.GetShades().Base;
        sky = sky?.Mixed(wanted, 1 - MathF.Exp(-BlendSpeed * delta)) ?? wanted;
    }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        Vector2 size = bay.BoxSize;
        Vector2 foot = (pedestal.Position - Position) * PixelsPerUnit - new Vector2(0, pedestal.Size.Y * pedestal.Pivot.Y + BaseInBay);
        Color light = sky ?? Dusk;

        batch.Rectangle(Matrix3x2.Identity, area, Night);
        batch.Gradient(Matrix3x2.Identity, Band(foot.Y + 2, foot.Y + size.Y - 100), Dusk.Mixed(light, 0.12f), Dusk.Mixed(light, 0.72f));
        for (float left = foot.X - size.X / 2 - MathF.Ceiling(area.Size.X / size.X) * size.X; left < area.Right; left += size.X)
            batch.Image(bay, Matrix3x2.Identity, new Bounds(new Vector2(left, foot.Y), new Vector2(left + size.X, foot.Y + size.Y)), Color.White);
        batch.Gradient(Matrix3x2.Identity, Band(area.Bottom, foot.Y + 2), Floor, Night);
        batch.Vignette(Matrix3x2.Identity, area, Night.WithAlpha(0.6f));

        Bounds Band(float bottom, float top) => new(new Vector2(area.Left, bottom), new Vector2(area.Right, top));
    }
}
