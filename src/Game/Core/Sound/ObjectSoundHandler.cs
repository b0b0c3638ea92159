using System.Numerics;

namespace Game.Core;

/// <summary>
/// Plays the sounds of its object while the player has sound effects on. An object that exists only for one sound
/// deactivates itself afterwards, which returns it to its pool.
/// </summary>
public sealed class ObjectSoundHandler : Component, IObjectSoundHandler
{
    /// <summary>Plays the source's clip whenever the object is enabled.</summary>
    public bool PlayOnAwake { get; init; } = true;

    public bool WillAutoDeactivate { get; init; }

    private SoundSource AudioSource => field ??= Find<SoundSource>() ?? Object.Add(new SoundSource());

    public void Play() => AudioSource.Play();

    public void Play(SoundClip? clip) => PlayOneShot(clip, 1);

    public void PlayLoop(SoundClip? clip, float volume)
    {
        if (clip == null || !SoundController.SfxEnable)
            return;

        AudioSource.Clip = clip;
        AudioSource.IsLooping = true;
        AudioSource.Volume = volume;
        AudioSource.Play();
    }

    public void PlayOneShot(SoundClip? clip, float volume)
    {
        if (clip == null || !SoundController.SfxEnable)
            return;

        AudioSource.PlayOneShot(clip, volume);

        if (WillAutoDeactivate)
            Run(DeactivateAfter(clip.Seconds));
    }

    public void PlayOneShot(Vector2 position, SoundClip? clip, float volume)
    {
        if (clip == null || !SoundController.SfxEnable)
            return;

        Position = position;
        PlayOneShot(clip, volume);
    }

    public void Stop() => AudioSource.Stop();

    public void Deactivate() => Object.SetActive(false);

    protected override void OnEnabled()
    {
        if (PlayOnAwake && SoundController.SfxEnable)
            AudioSource.Play();
    }

    /// <summary>Runs on game time, as slow motion also stretches sounds.</summary>
    private async Task DeactivateAfter(float seconds)
    {
        double end = GameTime.Now + seconds;
        await Until(() => GameTime.Now >= end);
        Deactivate();
    }
}
