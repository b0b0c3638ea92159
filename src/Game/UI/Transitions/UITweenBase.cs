namespace Game.UI;

/// <summary>
/// The base of all transitions. The newest `Init`, `Show` or `Hide` ends the older, which then counts as done; so does
/// one whose widget is switched off.
/// </summary>
public abstract class UITweenBase : UIEntityBehaviour, ITransitionElement
{
    private Tween tween;
    private float shown;
    private int run;

    public ETweenRun RunType { get; init; }

    public UITweenFadeMoveSettings Settings { get; init; } = UITweenFadeMoveSettings.Shared;

    /// <summary>Seconds before it begins to come, and to go.</summary>
    public float DelayIn { get; init; }
    public float DelayOut { get; init; }

    /// <summary>Multiplies all its times.</summary>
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

    /// <summary>Shows it as it is on its way: hidden at 0, at rest at 1, a little beyond in between.</summary>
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
                // Switched off on its way: it is where it was going.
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
