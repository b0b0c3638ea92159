using System.Numerics;

namespace Game.Core;

/// <summary>The limits of a camera. The offset moves the centre by half its value and does not change the limits.</summary>
public record struct Bound2D(float XLow, float XHigh, float YLow, float YHigh, float XOffset = 0, float YOffset = 0)
{
    public static readonly Bound2D Zero;

    public readonly float Width => XHigh - XLow;
    public readonly float Height => YHigh - YLow;
    public readonly float CenterX => (XLow + XHigh + XOffset) / 2;
    public readonly float CenterY => (YLow + YHigh + YOffset) / 2;
    public readonly Vector2 Center => new(CenterX, CenterY);
    public readonly Vector2 MidRight => new(CenterX + Width / 2, CenterY);
    public readonly Vector2 MidLeft => new(CenterX - Width / 2, CenterY);
    public readonly Vector2 MidTop => new(CenterX, CenterY + Height / 2);
    public readonly Vector2 MidBot => new(CenterX, CenterY - Height / 2);

    /// <summary>Whether the position is inside or on the border.</summary>
    public readonly bool Contains(Vector2 position) =>
        XLow <= position.X && position.X <= XHigh && YLow <= position.Y && position.Y <= YHigh;

    public readonly Vector2 RandomPointInBound2D() => new(Dice.Range(XLow, XHigh), Dice.Range(YLow, YHigh));
}
