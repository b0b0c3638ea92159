using System.Numerics;

namespace Game.UI;

/// <summary>Slides in from an offset while it fades in.</summary>
public sealed class UITweenFadeMove : UITweenBase
{
    /// <summary>Where it comes from, seen from its place, in design pixels.</summary>
    public Vector2 Offset { get; init; }

    protected override void Look(float share)
    {
        Effect.Shift = Offset * (1 - share);
        Effect.Alpha = Math.Clamp(share, 0, 1);
    }
}
