using System.Numerics;

namespace Game.Battle;

/// <summary>The coloured window of a card, with rays that turn behind the icon.</summary>
public sealed class UICardWindow(UIBuffItemBase card) : Widget
{
    private const int Rays = 10;
    private const float RayLength = 520;
    private const float Rim = 8;

    private readonly Sprite pane = Sprites.Get("ui-kit-3/card.window");

    protected override void Draw(Batch batch)
    {
        CardStyle style = CardStyle.Of(card.Entity);
        Bounds area = DrawnArea;
        batch.NineSlice(pane, Matrix3x2.Identity, area, style.Window);

        using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, area.GrownBy(-Rim));
        float turn = (float)(RealTime.Now * 0.25 % Math.Tau);

        for (int i = 0; i < Rays; i++)
        {
            Matrix3x2 ray = Matrix3x2.CreateRotation(MathF.Tau * i / Rays - turn, area.Centre);
            batch.Pie(ray, Bounds.Around(area.Centre, new Vector2(RayLength)), 0.5f / Rays, style.Light.WithAlpha(0.16f));
        }

        batch.Ellipse(Matrix3x2.Identity, Bounds.Around(area.Centre, new Vector2(area.Size.Y * 1.3f)), style.Light.WithAlpha(0.7f), style.Light.WithAlpha(0));
    }
}
