namespace Game.Battle;

/// <summary>Plays a feedback in a chain that needs no caster.</summary>
public sealed class PlayFxFeedbacksTask(Feedback feedbacks) : InstantTask
{
    protected override void Apply() => feedbacks.Play();
}
