namespace Game.UI;

/// <summary>Begins a movement of its widget each time that it is enabled, and takes it back when it is disabled, also while it waits to begin.</summary>
public abstract class UITweenOnEnable : UIEntityBehaviour
{
    private Tween tween;

    public float DelayStart { get; init; }

    public required float Duration { get; init; }

    public Ease Ease { get; init; } = Ease.OutQuad;

    /// <summary>Takes the place of the ease.</summary>
    public Curve? CustomCurve { get; init; }

    public bool IsLoop { get; init; }

    public LoopKind LoopType { get; init; } = LoopKind.Yoyo;

    public Action? Callback { get; init; }

    protected abstract void Begin();

    protected abstract void Look(float share);

    protected override void OnEnabled()
    {
        Begin();
        Look(0);
        tween = Tweens.Count(this, 0, 1, Duration, Look).With(Ease).After(DelayStart);
        if (CustomCurve != null)
            tween.With(CustomCurve);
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
