namespace Engine;

/// <summary>Plays the sounds of one host. Without a sound card, playback is simulated silently.</summary>
public sealed class SoundPlayer : IDisposable
{
    internal const int RATE = 44100;

    private const int Slots = 64;
    private const int OneShots = 40;
    private const int Alike = 5;
    private const float FadeSeconds = 0.06f;

    /// <summary>The same sound is played only once within this time, as it would only get louder.</summary>
    private const double MinSecondsBetween = 0.03;

    private readonly Playing?[] slots = new Playing?[Slots];
    private readonly Stack<Playing> reusable = [];
    private readonly Dictionary<SoundClip, double> lastStarts = [];
    private readonly SoundMixer mixer;
    private readonly TimeKeeper time;

    // Separate from the host's random numbers, so that sound never changes the game's sequence.
    private readonly RandomSource dice = new(1);

    private SoundCard? card;
    private int holds;

    internal SoundPlayer(Host host)
    {
        time = host.Time;
        mixer = new SoundMixer(slots);
        host.Add(FramePhase.Tick, nameof(SoundPlayer), Tick);
    }

    public SoundGroup Effects { get; } = new();

    public SoundGroup Music { get; } = new();

    /// <summary>What is being played now, for measurements of the mix.</summary>
    internal IReadOnlyList<Playing?> Current => slots;

    /// <summary>Whether a sound card requests samples.</summary>
    public bool IsHeard => card is { IsHeard: true };

    /// <summary>Sets the sound card.</summary>
    public void Use(ISoundDevice device) => card = new SoundCard(device, mixer);

    /// <summary>Opens sound again if it needs the device that the system reports as new.</summary>
    public void NoteDevice() => card?.NoteDevice();

    /// <summary>Opens sound again, as the system reports that a device is gone.</summary>
    public void NoteLostDevice() => card?.NoteLoss();

    /// <summary>Plays a sound that the caller can change and stop.</summary>
    public Playing Play(SoundClip clip, SoundGroup group, float volume, bool loops)
    {
        Playing playing = new(clip, group, loops, loops ? 1 : Stray(clip)) { Volume = Math.Clamp(volume, 0, 1) };

        if (loops || CanPlayOnce(clip, group))
            Start(playing);

        return playing;
    }

    /// <summary>Plays a sound once, to its end. It makes no garbage.</summary>
    public void PlayOnce(SoundClip clip, SoundGroup group, float volume, float pitch = 1, float pan = 0)
    {
        if (!CanPlayOnce(clip, group))
            return;

        Playing playing = GetReusable(clip, group, pitch * Stray(clip));
        (playing.Volume, playing.Pan) = (Math.Clamp(volume, 0, 1), pan);
        Start(playing);
    }

    /// <summary>
    /// Silences all sounds until the handle is disposed, for example during an ad. Music and loops go on from there. Effects do not wait,
    /// or the click that led to the ad would be heard after it.
    /// </summary>
    public IDisposable Hold()
    {
        mixer.IsHeld = ++holds > 0;
        return new HeldSounds(this);
    }

    public void Dispose() => card?.Dispose();

    private float Stray(SoundClip clip) => 1 + dice.Range(-clip.Entry.Stray, clip.Entry.Stray);

    private Playing GetReusable(SoundClip clip, SoundGroup group, float pitch)
    {
        // The sound card's thread may still read an effect that has just ended.
        if (clip.IsStream || reusable.Count == 0 || !mixer.Reading.TryEnter())
            return new Playing(clip, group, loops: false, pitch) { IsReusable = !clip.IsStream };

        mixer.Reading.Exit();
        Playing playing = reusable.Pop();
        playing.Reuse(clip, group, pitch);
        return playing;
    }

    private void Start(Playing playing)
    {
        int slot = Array.IndexOf(slots, null);

        if (slot < 0)
            return;

        if (card != null)
            Load(playing.Clip);

        playing.IsPlaying = true;
        Volatile.Write(ref slots[slot], playing);
    }

    private void Release() => mixer.IsHeld = --holds > 0;

    private void Tick(float delta)
    {
        for (int i = 0; i < slots.Length; i++)
            if (!mixer.IsHeld || slots[i] is { IsEffect: true })
                Age(i, delta);

        card?.Watch(delta);
    }

    private void Age(int slot, float delta)
    {
        if (slots[slot] is not { } playing)
            return;

        if (playing.IsStopping)
            playing.SecondsLeft = MathF.Min(playing.SecondsLeft, FadeSeconds);
        else if (playing.IsPaused || playing.IsHeld || playing.Loops)
            return;

        playing.SecondsLeft -= delta * playing.Pitch;

        if (playing.SecondsLeft > 0)
            return;

        playing.IsPlaying = false;
        Volatile.Write(ref slots[slot], null);

        if (playing.IsReusable)
            reusable.Push(playing);
    }

    /// <summary>Effects are decoded at once. Music is read in the background and starts a moment later.</summary>
    private static void Load(SoundClip clip)
    {
        if (!clip.IsLoaded && clip.IsStream)
            Task.Run(clip.Load);
        else
            clip.Load();

        if (clip.IsBroken)
            Logger.LogWarningOnce($"[Sound] \"{clip.Name}\" cannot be read; it is silent.");
    }

    /// <summary>False if the sound has started a moment ago. Stops the oldest of too many.</summary>
    private bool CanPlayOnce(SoundClip clip, SoundGroup group)
    {
        if (!group.IsOn)
            return false;

        double now = time.Now(TimeKind.Real);

        if (lastStarts.TryGetValue(clip, out double last) && now - last < MinSecondsBetween)
            return false;

        lastStarts[clip] = now;
        Playing? oldest = null, oldestAlike = null;
        int count = 0, alike = 0;

        foreach (Playing? playing in slots)
        {
            if (playing is not { IsEffect: true, IsStopping: false })
                continue;

            count++;

            if (oldest == null || playing.SecondsLeft < oldest.SecondsLeft)
                oldest = playing;

            if (playing.Clip != clip)
                continue;

            alike++;

            if (oldestAlike == null || playing.SecondsLeft < oldestAlike.SecondsLeft)
                oldestAlike = playing;
        }

        if (alike >= Alike)
            oldestAlike!.Stop();
        else if (count >= OneShots)
            oldest!.Stop();

        return true;
    }

    private sealed class HeldSounds(SoundPlayer player) : IDisposable
    {
        private SoundPlayer? player = player;

        public void Dispose()
        {
            player?.Release();
            player = null;
        }
    }
}

public sealed partial class Host
{
    public SoundPlayer Sound => field ??= AddSound();

    private SoundPlayer AddSound() => Add(new SoundPlayer(this));
}
