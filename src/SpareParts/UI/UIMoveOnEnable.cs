using System.Numerics;

namespace Game.UI;

/// <summary>Moves its widget between two positions, relative to its position in the layout.</summary>
public sealed class UIMoveOnEnable : UITweenOnEnable
{
    private Vector2 from;
    private Vector2 to;

    public Vector2 FromPos { get; init; }

    /// <summary>If set, the start is a random point in the rectangle between the two positions.</summary>
    public Vector2? FromPos2 { get; init; }

    public Vector2 TargetPos { get; init; }

    public Vector2? ToPos2 { get; init; }

    protected override void Begin() => (from, to) = (Pick(FromPos, FromPos2), Pick(TargetPos, ToPos2));

    protected override void Look(float share) => Effect.Shift = from + (to - from) * share;

    private static Vector2 Pick(Vector2 one, Vector2? other) =>
        other is { } corner ? new Vector2(Dice.Range(one.X, corner.X), Dice.Range(one.Y, corner.Y)) : one;
}
