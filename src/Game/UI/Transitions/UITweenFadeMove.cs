using System.Numerics;

namespace Game.UI;

/// <summary>Moves in from an offset and fades in.</summary>
public sealed class UITweenFadeMove : UITweenBase
{
    /// <summary>The start position relative to the widget's own, in design pixels.</summary>
    public Vector2 Offset { get; init; }

    protected override void Look(float share)
    {
        Effect.Shift = Offset * (1 - share);
        Effect.Alpha = Math.Clamp(share, 0, 1);
    }
}
