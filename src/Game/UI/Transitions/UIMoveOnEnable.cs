using System.Numerics;

namespace Game.UI;

/// <summary>Moves its widget from one place to another, as seen from where the layout puts it.</summary>
public sealed class UIMoveOnEnable : UITweenOnEnable
{
    private Vector2 from;
    private Vector2 to;

    public Vector2 FromPos { get; init; }

    /// <summary>The other corner of the area in which it starts at random.</summary>
    public Vector2? FromPos2 { get; init; }

    public Vector2 TargetPos { get; init; }

    public Vector2? ToPos2 { get; init; }

    protected override void Begin() => (from, to) = (Pick(FromPos, FromPos2), Pick(TargetPos, ToPos2));

    protected override void Look(float share) => Effect.Shift = from + (to - from) * share;

    private static Vector2 Pick(Vector2 one, Vector2? other) =>
        other is { } corner ? new Vector2(Dice.Range(one.X, corner.X), Dice.Range(one.Y, corner.Y)) : one;
}
