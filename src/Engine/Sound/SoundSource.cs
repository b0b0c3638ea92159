namespace Engine;

/// <summary>Plays sounds at the position of its object. They pause with the object's clock and stop with the object.</summary>
public sealed class SoundSource : Component
{
    private const float Width = 14;
    private const float MaxPan = 0.6f;

    private Playing? playing;
    private int fades;

    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            Stop();
        }
    }

    public bool IsLooping { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>1 is the original pitch, 2 an octave higher. One-shots use the value at their start.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsMuted { get; set; }

    /// <summary>Whether to play the clip as soon as the source is enabled.</summary>
    public bool PlaysAtOnce { get; init; }

    /// <summary>Whether the source uses the music's volume instead of the effects', and has no position.</summary>
    public bool IsMusic { get; init; }

    public bool IsPlaying => playing is { IsPlaying: true, IsPaused: false };

    public bool IsPaused => playing is { IsPlaying: true, IsPaused: true };

    private static SoundPlayer Player => Host.Current.Sound;

    private SoundGroup Group => IsMusic ? Player.Music : Player.Effects;

    /// <summary>Plays the clip from the start.</summary>
    public void Play()
    {
        Stop();

        if (Clip == null || !IsEnabled)
            return;

        playing = Player.Play(Clip, Group, IsMuted ? 0 : Volume, IsLooping);
        Tune(playing);
    }

    /// <summary>Plays another clip once. It is not cut off when the object is destroyed.</summary>
    public void PlayOneShot(SoundClip? clip, float volume = 1)
    {
        if (clip != null && !IsMuted)
            Player.PlayOnce(clip, Group, volume * Volume, Pitch, Pan);
    }

    public void Stop()
    {
        playing?.Stop();
        playing = null;
    }

    public void Pause()
    {
        if (playing != null)
            playing.IsPaused = true;
    }

    public void Resume()
    {
        if (playing != null)
            playing.IsPaused = false;
    }

    /// <summary>
    /// Fades the volume; returns false when another fade interrupted it. If the source is disabled meanwhile, the volume is set at
    /// once.
    /// </summary>
    public async Task<bool> Fade(float volume, float seconds)
    {
        int own = ++fades;
        float from = Volume;

        try
        {
            for (float passed = 0; passed < seconds && own == fades; passed += Host.Current.Time.Delta(Time))
            {
                Volume = from + (volume - from) * passed / seconds;
                await NextFrame();
            }
        }
        finally
        {
            if (own == fades)
                Volume = volume;
        }

        return own == fades;
    }

    /// <summary>Stops a fade at the current volume.</summary>
    public void StopFade() => fades++;

    protected override void OnEnabled()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnLateUpdate(float delta)
    {
        if (playing != null)
            Tune(playing);
    }

    protected override void OnDisabled() => Stop();

    /// <summary>Objects on real time are part of a screen, which has no position in the world.</summary>
    private float Pan => IsMusic || Time == TimeKind.Real
        ? 0 : Math.Clamp((Position.X - Camera.Main.Position.X) / Width, -MaxPan, MaxPan);

    private void Tune(Playing playing)
    {
        playing.Volume = IsMuted ? 0 : Volume;
        playing.Pitch = Pitch;
        playing.IsHeld = Time != TimeKind.Real && Host.Current.Time.IsStopped;
        playing.Pan = Pan;
    }
}
