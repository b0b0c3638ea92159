/*
 * Maps the inherited tween's progress linearly to alpha; from 0.2 to 1, half way gives 0.6.
 */
namespace Game.UI;

public sealed class UIFadeOnEnable : UITweenOnEnable
{
    public float FromAlpha { get; init; }

    public float TargetAlpha { get; init; } = 1;

    protected override void Begin()
    {
    }

    protected override void Look(float share) => Effect.Alpha = FromAlpha + (TargetAlpha - FromAlpha) * share;
}
