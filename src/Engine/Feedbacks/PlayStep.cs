namespace Engine;

/// <summary>What can be started and stopped: particles, a flash, a figure's gesture.</summary>
public interface IPlayable
{
    /// <summary>Restarts it and returns its duration in seconds; 0 if the feedback need not wait for it.</summary>
    float Play();

    void Stop();
}

/// <summary>Plays something until it ends or the feedback is stopped.</summary>
public sealed class PlayStep(IPlayable playable) : FeedbackStep
{
    protected internal override float Play(Feedback feedback) => playable.Play();

    protected internal override void Stop(Feedback feedback) => playable.Stop();
}
