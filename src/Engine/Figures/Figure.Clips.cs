namespace Engine;

/// <summary>Playing clips. A clip that a listener replaces raises no further events.</summary>
public sealed partial class Figure : IClipListener
{
    public event Action<ClipEntry>? ClipStarted;

    /// <summary>A clip reached its end; a loop does so in every cycle.</summary>
    public event Action<ClipEntry>? ClipCompleted;

    /// <summary>Raised when a clip is replaced or cleared before its end, or does not exist.</summary>
    public event Action<ClipEntry>? ClipInterrupted;

    /// <summary>A clip on any track came to a moment that has a name, such as that of a blow.</summary>
    public event Action<ClipEntry, string>? EventRaised;

    /// <summary>What a track plays now; null if nothing.</summary>
    public ClipEntry? Current(int track) => player.Current(track);

    /// <summary>Plays at once, in place of all that the track plays or has queued.</summary>
    public ClipEntry Play(int track, string clip, bool loops = false) => player.Play(track, clip, loops);

    /// <summary>Plays so many seconds after what the track plays or has queued has ended; a loop ends its cycle.</summary>
    public ClipEntry Queue(int track, string clip, bool loops = false, float delay = 0) => player.Queue(track, clip, loops, delay);

    /// <summary>Gives the track back to those below, over the mixing time.</summary>
    public void PlayNothing(int track, float mix = 0) => player.PlayNothing(track, mix);

    public void QueueNothing(int track, float mix = 0, float delay = 0) => player.QueueNothing(track, mix, delay);

    public void Clear(int track) => player.Clear(track);

    public void ClearAll() => player.Clear();

    /// <summary>Clears all tracks and stands in the rest pose, with nothing left to fade from.</summary>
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
