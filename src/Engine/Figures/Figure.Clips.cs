namespace Engine;

/// <summary>Playback of clips. A clip that is replaced by a listener raises no further events.</summary>
public sealed partial class Figure : IClipListener
{
    public event Action<ClipEntry>? ClipStarted;

    /// <summary>Raised at the end of a clip, for loops at the end of each cycle.</summary>
    public event Action<ClipEntry>? ClipCompleted;

    /// <summary>Raised when a clip is replaced or cleared before its end, or does not exist.</summary>
    public event Action<ClipEntry>? ClipInterrupted;

    /// <summary>Raised when a clip on any track reaches a named event, such as a hit.</summary>
    public event Action<ClipEntry, string>? EventRaised;

    /// <summary>The current clip of a track, or null.</summary>
    public ClipEntry? Current(int track) => player.Current(track);

    /// <summary>Plays a clip at once and clears the track's queue.</summary>
    public ClipEntry Play(int track, string clip, bool loops = false) => player.Play(track, clip, loops);

    /// <summary>
    /// Plays a clip after the current and queued clips of the track, with an optional delay. A loop finishes its
    /// cycle first.
    /// </summary>
    public ClipEntry Queue(int track, string clip, bool loops = false, float delay = 0) => player.Queue(track, clip, loops, delay);

    /// <summary>Clears the track with a cross-fade to the lower tracks.</summary>
    public void PlayNothing(int track, float mix = 0) => player.PlayNothing(track, mix);

    public void QueueNothing(int track, float mix = 0, float delay = 0) => player.QueueNothing(track, mix, delay);

    public void Clear(int track) => player.Clear(track);

    public void ClearAll() => player.Clear();

    /// <summary>Clears all tracks and returns to the rest pose without a cross-fade.</summary>
    public void Reset()
    {
        player.Clear();
        player.Forget();
        Array.Clear(lags);
        isPoseKnown = false;
    }

    void IClipListener.HearStart(ClipEntry entry) => Listeners.Call(ClipStarted, entry);

    void IClipListener.HearCompletion(ClipEntry entry) => Listeners.Call(ClipCompleted, entry);

    void IClipListener.HearInterruption(ClipEntry entry) => Listeners.Call(ClipInterrupted, entry);

    void IClipListener.HearEvent(ClipEntry entry, string name) => Listeners.Call(EventRaised, entry, name);
}
