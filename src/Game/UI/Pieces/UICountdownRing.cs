/*
 * Paints a countdown as stacked shapes, reading the time from a delegate on each draw, so it needs
 * no update step.
 */
using System.Numerics;

namespace Game.UI;

/// <summary>A ring that shows the remaining seconds. Its children are shown inside.</summary>
public class UICountdownRing(Func<float> secondsLeft, float total) : Widget
{
    private const float Outline = 6;

    private static readonly Color Trough = Color.Hex("1B1433");
    private static readonly Color Face = Color.Hex("3A2F6B");
    private static readonly Color Ring = Color.Hex("FFB627");

    public float RingWidth { get; init; } = 26;

    protected float SecondsLeft => Math.Max(secondsLeft(), 0);

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.Ellipse(Matrix3x2.Identity, area, Trough);
        // A total of zero or less gives an empty ring instead of a division by zero.
        batch.Pie(Matrix3x2.Identity, area.GrownBy(-Outline), total > 0 ? SecondsLeft / total : 0, Ring);
        // Covers the pie's middle, leaving a band of RingWidth - Outline, 20 by default.
        batch.Ellipse(Matrix3x2.Identity, area.GrownBy(-RingWidth), Trough);
        batch.Ellipse(Matrix3x2.Identity, area.GrownBy(-RingWidth - Outline), Face);
    }
}
