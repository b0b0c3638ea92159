namespace Engine;

/// <summary>One thing that a <see cref="Feedback"/> does.</summary>
public abstract class FeedbackStep
{
    /// <summary>Off, it is passed over.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>Starts the step and returns its duration in seconds.</summary>
    protected internal abstract float Play(Feedback feedback);

    /// <summary>The feedback was stopped after this step had begun.</summary>
    protected internal virtual void Stop(Feedback feedback)
    {
    }
}
