/*
 * Draws one large glow at the top of the view and 26 drifting motes, all computed anew from real
 * time on each call, so no state has to be updated between frames.
 */
using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>Additional effects for the high graphics setting: warm light from above and floating dust.</summary>
public sealed class FineLight : ViewGraphic
{
    private const int Motes = 26;

    private static readonly Color Sun = Color.Hex("FFF3C4").WithAlpha(0.2f);
    private static readonly Color Dust = Color.Hex("F4FFE8");

    private readonly Sprite glow = Sprites.Get("ui-kit-3/burst.glow");

    /// <summary>
    /// One above the vignette, so the dark corners do not cover the light.
    /// </summary>
    public FineLight() => DrawLayer = DrawLayers.Vignette + 1;

    public override TimeKind Time => TimeKind.Real;

    public override void Draw(Batch batch)
    {
        Bounds view = Camera.Main.DrawnArea;
        Vector2 sun = new(view.Centre.X + view.Size.X * 0.18f, view.Top);
        batch.Image(glow, Matrix3x2.Identity, Bounds.Around(sun, new Vector2(view.Size.X * 1.1f)), Sun, isGlow: true);

        // After 10,000 s each mote has crossed the view a whole number of times, such as 40 or 55,
        // so its place does not jump when the time wraps.
        float time = RealTime.Now.Within(10_000);
        for (int i = 0; i < Motes; i++)
        {
            // The path is a function of time, so nothing has to be stored.
            float x = (i * 0.618f + time * (0.004f + i % 5 * 0.0015f)) % 1;
            float y = (i * 0.377f + time * (0.006f + i % 3 * 0.002f)) % 1;
            // Swings between 0 and 1, and i shifts the phase so that the motes do not blink
            // together.
            float shine = 0.5f + 0.5f * MathF.Sin(time * (0.7f + i % 4 * 0.2f) + i);
            Vector2 place = view.Min + view.Size * new Vector2(x, y);
            batch.Image(glow, Matrix3x2.Identity, Bounds.Around(place, new Vector2(0.16f + i % 3 * 0.07f)), Dust.WithAlpha(0.75f * shine), isGlow: true);
        }
    }
}
