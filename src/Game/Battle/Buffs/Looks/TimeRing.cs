/*
 * Draws a clock face round the owner, with a soft disc, a rim and twelve ticks. The radius is read
 * from the TimeArmorBuff at each drawing, so the dial follows its changes.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The dial of a clock that marks the circle in which shots are slowed.</summary>
public sealed class TimeRing : BaseBuffObject
{
    private const int Hours = 12;

    private static readonly Color Violet = Color.Hex("D9C2FF");

    public TimeRing() => DrawLayer = DrawLayers.Ground - 2;

    protected override void DrawLook(Batch batch)
    {
        float radius = ((TimeArmorBuff)Buff).Radius;
        Bounds area = Bounds.Around(Middle, new Vector2(radius * 2));

        batch.Ellipse(Matrix3x2.Identity, area, Violet.WithAlpha(0), Color.Hex("8F63E0").WithAlpha(0.25f), solid: 0.6f);
        batch.Ring(Matrix3x2.Identity, area, Violet.WithAlpha(0), Violet.WithAlpha(0.8f), 0.018f);

        for (int hour = 0; hour < Hours; hour++)
        {
            // Hours 0, 3, 6 and 9 get the long ticks.
            float length = hour % 3 == 0 ? 0.36f : 0.18f;
            Bounds tick = new(new Vector2(radius - 0.1f - length, -0.035f), new Vector2(radius - 0.1f, 0.035f));
            // Subtracting 12 degrees a second turns the dial once in 30 s.
            batch.Rectangle(Placed(Middle, 1, hour * 360f / Hours - Seconds * 12), tick, Violet.WithAlpha(0.8f));
        }
    }
}
