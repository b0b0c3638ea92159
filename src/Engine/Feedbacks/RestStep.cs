namespace Engine;

/// <summary>Delays all steps after it.</summary>
public sealed class RestStep(float seconds) : FeedbackStep
{
    protected internal override float Play(Feedback feedback)
    {
        feedback.Rest(seconds);
        return 0;
    }
}
