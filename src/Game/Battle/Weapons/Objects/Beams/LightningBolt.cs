/*
 * Draws a short-lived bolt as a bent line that thins out with age. Strike places the two points
 * and switches the object on. The base class then calls Span in each late update to rebuild the
 * line, while OnUpdate adds up the time and switches the object off at Seconds.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>A jagged line that flickers between two positions for a moment.</summary>
public sealed class LightningBolt : LineSimpleControl
{
    public const string Address = "LightningBolt";

    private const float Seconds = 0.16f;
    private const float Flicker = 0.04f;
    private const float Width = 0.16f;
    private const float Stray = 0.28f;

    private float time;

    public static void Register(Templates templates) => templates.Add(Address, () =>
    {
        SceneObject[] points = [new("From"), new("To")];
        return new SceneObject
        {
            Components =
            [
                new LightningBolt { Points = points },
                new LineGraphic { DrawLayer = DrawLayers.Effects, Tint = Color.White, Rim = ElementShades.Lightning.Base },
            ],
            Children = points,
        };
    }, isReused: true);

    public void Strike(Vector2 from, Vector2 to)
    {
        SetPos(0, from);
        SetPos(1, to);
        Object.SetActive(true);
    }

    protected override void OnUpdate(float delta)
    {
        time += delta;
        if (time >= Seconds)
            Object.SetActive(false);
    }

    /// <summary>The bends come from the position and the time, so that the picture does not use the battle's random numbers.</summary>
    protected override void Span(Vector2 from, Vector2 to)
    {
        Vector2 offset = to - from;
        // One piece per 0.45 units: a length of 3 gives 6 pieces and 7 points. The minimum of 2
        // leaves room for one bend.
        int pieces = Math.Clamp((int)(offset.Length() / 0.45f), 2, 12);
        Vector2 side = new Vector2(-offset.Y, offset.X).Unit();
        // The floor holds the shape for one Flicker, 0.04 seconds, before the bends jump.
        float seed = from.X * 7.3f + to.Y * 3.1f + MathF.Floor(time / Flicker) * 3.6f;

        Line.Width = Width * (1 - time / Seconds);
        Line.Count = pieces + 1;
        for (int i = 0; i <= pieces; i++)
        {
            // The ends get no stray, so the bolt meets both positions.
            float stray = i == 0 || i == pieces ? 0 : MathF.Sin(seed + i * 2.4f) * Stray;
            Line[i] = from + offset * ((float)i / pieces) + side * stray;
        }
    }
}
