namespace Game.Battle;

/// <summary>Plays a clip on track 0 of a figure; later steps do not wait for it.</summary>
public sealed class FxPlayAnimation(Figure figure, string animationName, bool loop = false) : FeedbackStep
{
    protected override float Play(Feedback feedback)
    {
        figure.Play(0, animationName, loop);
        return 0;
    }
}
