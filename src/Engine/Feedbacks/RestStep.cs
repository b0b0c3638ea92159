namespace Engine;

/// <summary>Lets everything behind it begin later.</summary>
public sealed class RestStep(float seconds) : FeedbackStep
{
    protected internal override float Play(Feedback feedback)
    {
        feedback.Rest(seconds);
        return 0;
    }
}
