using System.Numerics;

namespace Game.UI;

/// <summary>Moves in from an offset.</summary>
public sealed class UITweenMove : UITweenBase
{
    public Vector2 Offset { get; init; }

    protected override void Look(float share) => Effect.Shift = Offset * (1 - share);
}
