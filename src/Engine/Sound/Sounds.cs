namespace Engine;

/// <summary>Static access to sound playback.</summary>
public static class Sounds
{
    private static SoundPlayer Player => Host.Current.Sound;

    public static SoundGroup Effects => Player.Effects;

    public static SoundGroup Music => Player.Music;

    public static IEnumerable<string> Names => SoundLibrary.Shared.Names;

    /// <summary>The sound with that name, such as "SFX/UI/sfx_star". Returns null and logs a warning if there is none.</summary>
    public static SoundClip? Find(string name)
    {
        SoundClip? clip = SoundLibrary.Shared.Find(name);

        if (clip == null)
            Logger.Missing($"[Sound] There is no sound \"{name}\".");

        return clip;
    }

    /// <summary>The name, and those that only add a number: "Hit/Enemy", "Hit/Enemy2" and so on. They take turns where a sound is heard often.</summary>
    public static IReadOnlyList<string> VariantsOf(string name) =>
        [name, .. Enumerable.Range(2, 8).Select(number => $"{name}{number}").TakeWhile(static other => SoundLibrary.Shared.Find(other) != null)];

    /// <summary>Plays an effect once, to its end. A null clip is ignored.</summary>
    /// <param name="pitch">1 is the original pitch, 2 an octave higher.</param>
    public static void Play(SoundClip? clip, float volume = 1, float pitch = 1)
    {
        if (clip != null)
            Player.PlayOnce(clip, Player.Effects, volume, pitch);
    }

    /// <inheritdoc cref="Play(SoundClip, float, float)"/>
    public static void Play(string name, float volume = 1, float pitch = 1) => Play(Find(name), volume, pitch);

    /// <inheritdoc cref="SoundPlayer.Hold"/>
    public static IDisposable Hold() => Player.Hold();
}
