/*
 * Draws a jagged line between two points that thins over 0.16 seconds, then deactivates its
 * object. Strike stores the ends and activates the object; enabling restarts the clock and bends
 * the line, and updates bend it anew about every 0.04 seconds.
 */
using System.Numerics;
using Game.Core;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A bolt that flickers between two places for a moment.</summary>
public sealed class LightningBolt : Component
{
    public const string ADDRESS = "LightningBolt";

    private const float Seconds = 0.16f;
    private const float Flicker = 0.04f;
    private const float Stray = 0.28f;

    private Vector2 from;
    private Vector2 to;
    private float time;
    private float bent;

    private LineGraphic Line => field ??= Get<LineGraphic>();

    public static void Register(Templates templates) => templates.Add(ADDRESS, () => new SceneObject
    {
        Components =
        [
            new LightningBolt(),
            new LineGraphic { DrawLayer = DrawLayers.Effects, Width = 0.16f, Tint = Color.White, Rim = ElementShades.Lightning.Base },
        ],
    }, isReused: true);

    public void Strike(Vector2 from, Vector2 to)
    {
        (this.from, this.to) = (from, to);
        // The ends must be stored before activation, because enabling already draws the first
        // shape from them.
        Object.Teleport(from);
        Object.SetActive(true);
    }

    protected override void OnEnabled()
    {
        time = 0;
        Bend();
    }

    protected override void OnUpdate(float delta)
    {
        time += delta;
        Line.Width = 0.16f * (1 - time / Seconds);
        if (time >= Seconds)
            Object.SetActive(false);
        else if (time - bent >= Flicker)
            Bend();
    }

    /// <summary>Its look throws no dice of the battle.</summary>
    private void Bend()
    {
        bent = time;
        Vector2 way = to - from;
        // A way of 3 units gives 6 pieces and 7 points; the minimum of 2 leaves one inner point to
        // stray.
        int pieces = Math.Clamp((int)(way.Length() / 0.45f), 2, 12);
        // Normalizing a zero vector would give NaN, so ends that nearly coincide stray along the
        // vertical.
        Vector2 side = way.Length() < 0.001f ? Vector2.UnitY : Vector2.Normalize(new Vector2(-way.Y, way.X));
        float seed = from.X * 7.3f + to.Y * 3.1f + time * 90;

        Line.Count = pieces + 1;
        for (int i = 0; i <= pieces; i++)
        {
            // The outer points never stray, which keeps the bolt attached to both places.
            float stray = i == 0 || i == pieces ? 0 : MathF.Sin(seed + i * 2.4f) * Stray;
            Line[i] = from + way * ((float)i / pieces) + side * stray;
        }
    }
}
