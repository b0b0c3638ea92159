/*
 * Holds the timing that UITweenBase reads when it shows or hides, with Shared as its default
 * instance.
 */
namespace Game.UI;

/// <summary>The durations and curves of screen transitions.</summary>
public sealed record UITweenFadeMoveSettings
{
    public static readonly UITweenFadeMoveSettings Shared = new();

    /// <summary>Overshoots slightly.</summary>
    public Curve TransitionInBlendCurve { get; init; } = new(new CurveKey(0, 0, 0, 2.6f), new CurveKey(0.7f, 1.04f), new CurveKey(1, 1));

    public Curve TransitionOutBlendCurve { get; init; } = new(new CurveKey(0, 0), new CurveKey(1, 1, 2, 0));

    /// <summary>
    /// In seconds, before UITweenBase multiplies it by ScaleFactor: a factor of 2 gives 0.44.
    /// </summary>
    public float TransitionInDuration { get; init; } = 0.22f;

    public float TransitionOutDuration { get; init; } = 0.14f;
}
