namespace Engine;

/// <summary>Starts a tween on the clock of the feedback: `new TweenStep(() => lid.TurnTo(70, 0.3f))`.</summary>
public sealed class TweenStep(Func<Tween> start) : FeedbackStep
{
    private Tween running;

    protected internal override float Play(Feedback feedback)
    {
        running = start().On(feedback.Time);

        // One that never ends goes on until the feedback is stopped, and keeps nobody waiting.
        return running.Track is { Length: < double.PositiveInfinity } track ? (float)track.Length : 0;
    }

    protected internal override void Stop(Feedback feedback) => running.Stop();
}
