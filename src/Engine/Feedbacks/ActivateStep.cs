/*
 * Switches the target and reports zero duration; stopping the feedback does not switch it back.
 */
namespace Engine;

/// <summary>Activates or deactivates an object.</summary>
public sealed class ActivateStep(SceneObject target, bool isActive = true) : FeedbackStep
{
    protected internal override float Play(Feedback feedback)
    {
        target.SetActive(isActive);
        return 0;
    }
}
