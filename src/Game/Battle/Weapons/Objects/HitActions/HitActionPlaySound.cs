using Game.Core;

namespace Game.Battle;

/// <summary>Plays a sound with each hit.</summary>
public sealed class HitActionPlaySound(string sound) : Component, IHitTriggerAction
{
    public void Action(Collider collider) => SoundController.Instance?.PlayOneShot(sound, 1);
}
