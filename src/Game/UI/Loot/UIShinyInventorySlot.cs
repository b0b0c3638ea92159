using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>The shine on slots of Epic rarity and above: a moving band of light, with sparks for the highest rarity.</summary>
public sealed class UIShinyInventorySlot : Widget
{
    private const float Opacity = 0.5f;
    private const float SweepSeconds = 0.9f;
    private const float Period = 3;
    private const int Sparks = 4;

    public UIShinyInventorySlot()
    {
        Anchor = Anchor.Fill;
        Margin = new Edges(9, 9, 9, 15);
        TouchMode = TouchMode.Transparent;
    }

    public ERarity Rarity { get; set; }

    public bool IsShining => Rarity >= ERarity.Epic;

    protected override void Draw(Batch batch)
    {
        if (!IsShining)
            return;

        Bounds area = DrawnArea;
        // Delayed by position, so that the light travels across a list.
        double time = RealTime.Now + 100 - (Position.X - Position.Y) * 0.06;
        float sweep = time.Within(Period) / SweepSeconds;
        if (sweep < 1)
        {
            using Batch.Scope clip = batch.Clip(Matrix3x2.Identity, area);
            Vector2 centre = area.Centre + new Vector2((sweep * 2 - 1) * area.Size.X, 0);
            Color tint = Rarity.GetColor().Mixed(Color.White, 0.35f).WithAlpha(Opacity);
            batch.Image(Sprites.Get("gear/shine"), Matrix3x2.Identity, Bounds.Around(centre, area.Size * 1.05f), tint, isGlow: true);
        }

        for (int i = 0; Rarity == ERarity.Ultimate && i < Sparks; i++)
        {
            float age = (time * 0.45 + (double)i / Sparks).Within(1);
            Vector2 place = area.Min + area.Size * new Vector2(0.12f + i * 0.62f % 0.8f, age);
            Vector2 size = new(area.Size.X * 0.24f * MathF.Sin(age * MathF.PI));
            batch.Image(Sprites.Get("effects/p.star"), Matrix3x2.Identity, Bounds.Around(place, size), Color.White.WithAlpha(0.8f), isGlow: true);
        }
    }
}
