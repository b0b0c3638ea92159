using Game.Core;

namespace Game.Battle;

/// <summary>Plays a sound once on the shared effect channel.</summary>
public sealed class PlaySoundTask(string clip) : InstantTask
{
    public void PlaySound() => SoundController.Instance?.PlayOneShot(clip, 1);

    protected override void Apply() => PlaySound();
}
