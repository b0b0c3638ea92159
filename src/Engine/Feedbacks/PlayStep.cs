namespace Engine;

/// <summary>Something that can be started and stopped, such as particles or a clip of a figure.</summary>
public interface IPlayable
{
    /// <summary>Restarts it and returns its duration in seconds, or 0 if the feedback does not need to wait for it.</summary>
    float Play();

    void Stop();
}

/// <summary>Plays something until it ends or the feedback is stopped.</summary>
public sealed class PlayStep(IPlayable playable) : FeedbackStep
{
    protected internal override float Play(Feedback feedback) => playable.Play();

    protected internal override void Stop(Feedback feedback) => playable.Stop();
}
