using Game.Core;

namespace Game.Battle;

/// <summary>A sound for callbacks, such as a shot's <c>EventShoot</c>: it plays once on the shared effect channel.</summary>
public sealed class PlaySoundAction(string clip) : Component
{
    public void PlaySound() => SoundController.Instance?.PlayOneShot(clip, 1);
}
