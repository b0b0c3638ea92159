namespace Game.Battle;

/// <summary>A feedback step that applies a value in every frame of its duration.</summary>
public abstract class FxLerpStep(float duration) : FeedbackStep
{
    private Tween running;

    protected override float Play(Feedback feedback)
    {
        running.Stop();
        if (duration <= 0)
        {
            Complete();
            return 0;
        }

        Lerp(0);
        running = Tweens.Count(feedback, 0, 1, duration, Lerp).With(Ease.Linear).On(feedback.Time).Then(Complete);
        return duration;
    }

    protected override void Stop(Feedback feedback) => running.Stop();

    /// <param name="progress">From 0 to 1.</param>
    protected abstract void Lerp(float progress);

    /// <summary>Called when the duration has passed.</summary>
    protected virtual void Complete()
    {
    }
}
