namespace Engine;

/// <summary>Plays a sound once. It is not cut off when the feedback is stopped.</summary>
public sealed class SoundStep(string name, float volume = 1) : FeedbackStep
{
    protected internal override float Play(Feedback feedback)
    {
        SoundClip? clip = Sounds.Find(name);
        Sounds.Play(clip, volume);
        return clip?.Seconds ?? 0;
    }
}
