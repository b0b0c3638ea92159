namespace Game.Core;

/// <summary>Mutes the object's sound source while the player has music off.</summary>
public sealed class MusicListener : Component
{
    protected override void OnEnabled()
    {
        Apply();
        Listen(EventKey.SettingsChange, _ => Apply());
        Listen(EventKey.SaveReloaded, Apply);
    }

    private void Apply() => Get<SoundSource>().IsMuted = !PlayerSwitches.IsOnMusic;
}
