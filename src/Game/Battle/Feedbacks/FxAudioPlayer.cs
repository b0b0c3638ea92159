using Game.Core;

namespace Game.Battle;

/// <summary>Plays a sound once through the sound controller and lasts as long as the sound.</summary>
public sealed class FxAudioPlayer(string sound, float volume = 1) : FeedbackStep
{
    protected override float Play(Feedback feedback)
    {
        SoundClip? clip = Sounds.Find(sound);
        SoundController.Instance?.PlayOneShot(clip, volume);
        return clip?.Seconds ?? 0;
    }
}
