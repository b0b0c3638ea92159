/*
 * Draws a countdown from two values that its owner supplies, asking for the remaining time anew at
 * each drawing, so it keeps no clock of its own.
 */
using System.Numerics;
using Game.UI;

namespace Game.Online;

/// <summary>A ring that empties clockwise around the seconds that are left.</summary>
public sealed class UICountdownRing : Widget
{
    private static readonly Color Track = Color.Hex("3A2F63");
    private static readonly Color Amber = Color.Hex("FFB627");

    public UICountdownRing()
    {
        Size = new Vector2(124);
        // Read inside the closure because the initialiser sets Left only after this constructor.
        // Rounding up shows 5.2 as 6 and 0.3 as 1, so 0 appears only at the end.
        Add(new Label { Text = () => $"{(int)MathF.Ceiling(Math.Max(Left!(), 0))}", Style = TextStyle.Title with { Size = 52 } });
    }

    public required float Total { get; init; }

    public required Func<float> Left { get; init; }

    protected override void Draw(Batch batch)
    {
        Bounds area = DrawnArea;
        batch.Ellipse(Matrix3x2.Identity, area, TextStyle.Ink);
        batch.Ellipse(Matrix3x2.Identity, area.GrownBy(-6), Track);
        batch.Pie(Matrix3x2.Identity, area.GrownBy(-6), -Math.Clamp(Left() / Total, 0, 1), Amber);
        batch.Ellipse(Matrix3x2.Identity, area.GrownBy(-20), TextStyle.Ink);
    }
}
