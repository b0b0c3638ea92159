namespace Game.Battle;

/// <summary>Triggers an animation of a screen: plays the feedbacks of that name on an object.</summary>
public sealed class UITaskSetTriggerAnimator(SceneObject animator, string trigger) : InstantTask
{
    protected override void Apply()
    {
        foreach (Feedback feedback in animator.FindAllBelow<Feedback>().Where(feedback => feedback.Name == trigger))
            feedback.Play();
    }
}
