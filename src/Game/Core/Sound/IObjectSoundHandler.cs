using System.Numerics;

namespace Game.Core;

/// <summary>The sounds of one object: a weapon, a projectile, an effect.</summary>
public interface IObjectSoundHandler
{
    /// <summary>Plays the object's own clip.</summary>
    void Play();

    void Play(SoundClip? clip);

    void PlayLoop(SoundClip? clip, float volume);

    void PlayOneShot(SoundClip? clip, float volume);

    /// <summary>Moves the object first.</summary>
    void PlayOneShot(Vector2 position, SoundClip? clip, float volume);

    void Stop();
}
