namespace Game.Core;

/// <summary>Mutes the sound source of its object for players who have music off.</summary>
public sealed class MusicListener : Component
{
    protected override void OnEnabled() => Get<SoundSource>().IsMuted = !PlayerSwitches.IsOnMusic;
}
