using System.Numerics;

namespace Game.Core;

/// <summary>Plays the sounds of one object, such as a weapon, projectile or effect.</summary>
public interface IObjectSoundHandler
{
    /// <summary>Plays the object's own clip.</summary>
    void Play();

    void Play(SoundClip? clip);

    void PlayLoop(SoundClip? clip, float volume);

    void PlayOneShot(SoundClip? clip, float volume);

    /// <summary>Moves the object to the position and plays the clip there.</summary>
    void PlayOneShot(Vector2 position, SoundClip? clip, float volume);

    void Stop();
}
