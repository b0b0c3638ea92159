using System.Numerics;

namespace Game.UI;

/// <summary>Scales in.</summary>
public sealed class UITweenScale : UITweenBase
{
    public Vector2 FromScale { get; init; }

    /// <summary>Whether to fade in as well, for animations that do not start at a scale of 0.</summary>
    public bool IsFading { get; init; }

    protected override void Look(float share)
    {
        Effect.Scale = Vector2.Lerp(FromScale, Vector2.One, share);
        if (IsFading)
            Effect.Alpha = Math.Clamp(share * 2, 0, 1);
    }
}
