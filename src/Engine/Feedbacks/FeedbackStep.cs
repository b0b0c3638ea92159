namespace Engine;

/// <summary>One action of a <see cref="Feedback"/>.</summary>
public abstract class FeedbackStep
{
    /// <summary>Whether the step is played. Otherwise it is skipped.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>Starts the step and returns its duration in seconds.</summary>
    protected internal abstract float Play(Feedback feedback);

    /// <summary>Called when the feedback is stopped after this step has started.</summary>
    protected internal virtual void Stop(Feedback feedback)
    {
    }
}
