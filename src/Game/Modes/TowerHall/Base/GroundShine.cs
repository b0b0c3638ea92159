/*
 * Each update fades a strength between 0 and 1, up while something is carried, and drawing scales
 * the opacity of a pulsing fill and rippling dots by it.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Modes;

/// <summary>Lights up the ground on which defenders may stand, while one is carried.</summary>
internal sealed class GroundShine : ViewGraphic
{
    private const float FadeSpeed = 6;
    private const float DotPitch = 0.5f;

    private static readonly Color Light = Color.Hex("FFF27A");

    private float strength;

    public GroundShine() => DrawLayer = DrawLayers.Ground + 1;

    public override void Draw(Batch batch)
    {
        for (int i = 0; strength > 0 && i < Hillside.Ground.Count; i++)
        {
            Bounds area = Hillside.Ground[i];
            batch.Rectangle(Matrix3x2.Identity, area, Light.WithAlpha(strength * (0.58f + 0.1f * (float)Math.Sin(RealTime.Now * 5))));
            DrawDots(batch, area);
        }
    }

    protected override void OnUpdate(float delta) =>
        strength = Math.Clamp(strength + (InteractiveMgr.Instance?.Current != null ? delta : -delta) * FadeSpeed, 0, 1);

    private void DrawDots(Batch batch, Bounds area)
    {
        // Columns sit on world multiples of 0.5, so they line up across neighbouring areas: a left
        // edge of 6.2 starts at 6.5.
        for (float x = MathF.Ceiling(area.Left / DotPitch) * DotPitch; x < area.Right; x += DotPitch)
        {
            for (float y = area.Bottom + 0.2f; y < area.Top - 0.1f; y += 0.32f)
            {
                // Swings between 0.3 and 1; the phase lags with x and y, so the ripple runs right
                // and up.
                float shine = 0.65f + 0.35f * (float)Math.Sin(RealTime.Now * 5 - x - 2 * y);
                batch.Ellipse(Matrix3x2.Identity, Bounds.Around(new Vector2(x, y), new Vector2(0.18f, 0.08f) * shine), Color.White.WithAlpha(strength * shine));
            }
        }
    }
}
