using System.Numerics;

namespace Game.UI;

/// <summary>Grows to its size.</summary>
public sealed class UITweenScale : UITweenBase
{
    public Vector2 FromScale { get; init; }

    /// <summary>Fades in as well, for what does not begin at nothing.</summary>
    public bool IsFading { get; init; }

    protected override void Look(float share)
    {
        Effect.Scale = Vector2.Lerp(FromScale, Vector2.One, share);
        if (IsFading)
            Effect.Alpha = Math.Clamp(share * 2, 0, 1);
    }
}
