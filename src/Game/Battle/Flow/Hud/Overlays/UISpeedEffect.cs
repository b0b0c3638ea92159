/*
 * Fades a strength in and out as SpeedBoost events arrive, and draws a vignette and a ring of
 * moving streaks with it. Each streak is computed from the time and its index alone, so none has
 * state of its own.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>Streaks that race along the edges of the screen while the hero's fire rate is boosted.</summary>
public sealed class UISpeedEffect : Overlay
{
    private const float FadeSeconds = 0.25f;
    private const int Streaks = 44;

    /// <summary>Its multiples spread evenly over a circle, and over any cycle.</summary>
    private const float GoldenRatio = 0.618034f;

    private float strength;
    private float time;

    public static UISpeedEffect? Instance => GameUIPanel.Instance?.SpeedEffect;

    public bool IsBoosted { get; private set; }

    protected override void OnCreated() => Listen(EventKey.SpeedBoost, isBoosted => IsBoosted = isBoosted);

    protected override void OnUpdate(float delta)
    {
        strength = Math.Clamp(strength + (IsBoosted ? delta : -delta) / FadeSeconds, 0, 1);
        // Runs on through the fade-out and restarts once nothing is visible.
        time = strength == 0 ? 0 : time + delta;
    }

    protected override void Draw(Batch batch)
    {
        if (strength == 0)
            return;

        Bounds area = DrawnArea;
        batch.Vignette(Matrix3x2.Identity, area, ElementShades.Ally.Dark.WithAlpha(strength * 0.7f), clear: 0.55f);
        for (int i = 0; i < Streaks; i++)
        {
            // Staggers the streaks: at time 0, streaks 0, 1 and 2 stand at 0, 0.618 and 0.236.
            float progress = (time * 2.2f + i * GoldenRatio) % 1;
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / Streaks);
            // Dividing by the larger part stretches the circle to a square: 45 degrees gives (1,
            // 1), which is the corner of the area.
            Vector2 toEdge = new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos), MathF.Abs(sin)) * area.Size / 2;
            Vector2 start = area.Centre + toEdge * (0.7f + 0.3f * progress);
            // The sine is 0 at both ends, which hides the jump from 1 back to 0.
            Color color = ElementShades.Ally.Light.WithAlpha(strength * 0.75f * MathF.Sin(progress * MathF.PI));
            batch.Line(Matrix3x2.Identity, [start, start + toEdge * 0.2f], 3 + 5 * progress, color);
        }
    }
}
