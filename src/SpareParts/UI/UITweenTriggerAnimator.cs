namespace Game.UI;

/// <summary>Triggers an animation when shown, without waiting for it.</summary>
public sealed class UITweenTriggerAnimator : UITweenBase
{
    public required Feedback Animator { get; init; }

    public override void Init()
    {
    }

    public override Task Show()
    {
        Animator.Play();
        return Task.CompletedTask;
    }

    public override Task Hide() => Task.CompletedTask;
}
