namespace Engine;

/// <summary>
/// Calls a function, for example to send an event or shake the camera. An optional second function undoes it when
/// the feedback is stopped.
/// </summary>
public sealed class CallStep(Action action, Action? undo = null) : FeedbackStep
{
    protected internal override float Play(Feedback feedback)
    {
        action();
        return 0;
    }

    protected internal override void Stop(Feedback feedback) => undo?.Invoke();
}
