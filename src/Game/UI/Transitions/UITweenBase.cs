namespace Game.UI;

/// <summary>
/// The base of all transitions. A call of <c>Init</c>, <c>Show</c> or <c>Hide</c> ends the previous one, whose task
/// then completes. Deactivating the widget does the same.
/// </summary>
public abstract class UITweenBase : UIEntityBehaviour, ITransitionElement
{
    private Tween tween;
    private float shown;
    private int run;

    public ETweenRun RunType { get; init; }

    public UITweenFadeMoveSettings Settings { get; init; } = UITweenFadeMoveSettings.Shared;

    /// <summary>The delays before showing and hiding, in seconds.</summary>
    public float DelayIn { get; init; }
    public float DelayOut { get; init; }

    /// <summary>Multiplies all durations.</summary>
    public float ScaleFactor { get; init; } = 1;

    public bool IsCompleted => !tween.IsRunning;

    protected float DurationIn => Settings.TransitionInDuration * ScaleFactor;

    protected float DurationOut => Settings.TransitionOutDuration * ScaleFactor;

    public virtual void Init()
    {
        run++;
        tween.Stop();
        Apply(0);
    }

    public virtual Task Show() => MoveTo(1, DelayIn * ScaleFactor, DurationIn, Settings.TransitionInBlendCurve);

    public virtual Task Hide() => MoveTo(0, DelayOut * ScaleFactor, DurationOut, Settings.TransitionOutBlendCurve);

    public Task AutoShow() => RunType == ETweenRun.Auto ? Show() : Task.CompletedTask;

    public Task AutoHide() => RunType == ETweenRun.Auto ? Hide() : Task.CompletedTask;

    /// <summary>Applies a state of the animation: 0 is hidden, 1 is fully shown. Values above 1 overshoot.</summary>
    protected virtual void Look(float share)
    {
    }

    protected override void OnDisabled() => tween.Stop();

    private async Task MoveTo(float end, float delay, float duration, Curve curve)
    {
        int mine = ++run;
        tween.Stop();

        if (IsEnabled && delay + duration > 0)
        {
            tween = Tweens.Count(this, shown, end, duration, Apply).With(curve).After(delay);
            try
            {
                await Until(tween);
            }
            catch (OperationCanceledException)
            {
                // Deactivated during the transition: jump to its end.
            }
        }

        if (mine == run)
            Apply(end);
    }

    private void Apply(float share)
    {
        shown = share;
        Look(share);
    }
}
