/*
 * Runs a tween from 0 to 1 on each enable and passes its progress to Look, which subclasses map to
 * a widget property. Begin comes first, so values chosen there are ready for Look.
 */
namespace Game.UI;

/// <summary>Animates its widget each time it is enabled. Disabling it resets the widget, even during the delay.</summary>
public abstract class UITweenOnEnable : UIEntityBehaviour
{
    private Tween tween;

    public float DelayStart { get; init; }

    public required float Duration { get; init; }

    public Ease Ease { get; init; } = Ease.OutQuad;

    /// <summary>Replaces the easing function.</summary>
    public Curve? CustomCurve { get; init; }

    public bool IsLoop { get; init; }

    public LoopKind LoopType { get; init; } = LoopKind.Yoyo;

    public Action? Callback { get; init; }

    protected abstract void Begin();

    protected abstract void Look(float share);

    protected override void OnEnabled()
    {
        Begin();
        // Applies the start state at once, because the tween may still wait for DelayStart.
        Look(0);
        tween = Tweens.Count(this, 0, 1, Duration, Look).With(Ease).After(DelayStart);
        if (CustomCurve != null)
            tween.With(CustomCurve);
        // Callback is only attached when the tween does not loop.
        if (IsLoop)
            tween.Repeat(LoopType);
        else if (Callback != null)
            tween.Then(Callback);
    }

    protected override void OnDisabled()
    {
        tween.Stop();
        Effect.Reset();
    }
}
