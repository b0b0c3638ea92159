namespace Engine;

/// <summary>Starts a tween on the clock of the feedback: <c>new TweenStep(() => lid.TurnTo(70, 0.3f))</c>.</summary>
public sealed class TweenStep(Func<Tween> start) : FeedbackStep
{
    private Tween running;

    protected internal override float Play(Feedback feedback)
    {
        running = start().On(feedback.Time);

        // An endless tween runs until the feedback is stopped and does not delay its end.
        return running.Track is { Length: < double.PositiveInfinity } track ? (float)track.Length : 0;
    }

    protected internal override void Stop(Feedback feedback) => running.Stop();
}
