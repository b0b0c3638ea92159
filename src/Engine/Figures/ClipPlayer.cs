/*
 * Turns requests and elapsed time into clip changes, events and pose values. Advance reports
 * unknown clips, then moves each track through its current entry and queue; Apply later writes the
 * tracks to the shared pose in ascending order. Listeners run in the middle of this and may call
 * back in, so Replace changes a track before it tells them, and Move checks afterwards whether its
 * entry is still current.
 */
namespace Engine;

/// <summary>
/// Plays clips of one skeleton on numbered tracks; higher tracks override lower ones. Listeners may play, queue and clear clips; a
/// replaced clip raises no further events.
/// </summary>
internal sealed class ClipPlayer(Skeleton skeleton, Pose pose, IClipListener hearer)
{
    private readonly List<ClipTrack> tracks = [];

    // Unknown clips have no effect. They are reported as interrupted in the next frame, so that the caller can subscribe first.
    private readonly List<ClipEntry> unknown = [];

    private (int Track, string Name, bool Loops)[] first = [];

    public ClipEntry? Current(int track) =>
        track < tracks.Count && tracks[track].Current is { IsEmpty: false } entry ? entry : null;

    public ClipEntry Play(int track, string name, bool loops) => Play(Create(track, name, loops));

    public ClipEntry Queue(int track, string name, bool loops, float delay) => Queue(Create(track, name, loops), delay);

    public void PlayNothing(int track, float mix) => Play(GetEmpty(track, mix));

    /// <summary>
    /// A delay is counted down in the entry itself, so only an entry without one can be the shared
    /// one.
    /// </summary>
    public void QueueNothing(int track, float mix, float delay) =>
        Queue(delay > 0 ? CreateEmpty(track, mix) : GetEmpty(track, mix), delay);

    public void Clear(int track)
    {
        if (track < tracks.Count)
            Replace(tracks[track], null);
    }

    public void Clear()
    {
        // Indexed, because a listener may play on a new track, which adds to the list and would
        // make a foreach throw.
        for (int i = 0; i < tracks.Count; i++)
            Replace(tracks[i], null);
    }

    /// <summary>Makes <see cref="Restart"/> return to the current clips.</summary>
    public void RememberStart() =>
        first = [.. tracks.Select(track => track.Current).OfType<ClipEntry>().Select(entry => (entry.Track, entry.Name, entry.Loops))];

    public void Restart()
    {
        Clear();
        // Must follow Clear, which makes the tracks keep their current state to fade from.
        Forget();

        foreach ((int track, string name, bool loops) in first)
            Play(track, name, loops);
    }

    /// <summary>Clears the pose that the next clip would fade from.</summary>
    public void Forget()
    {
        foreach (ClipTrack track in tracks)
            track.Forget();
    }

    public void Advance(float delta)
    {
        while (unknown.Count > 0)
        {
            ClipEntry entry = unknown[^1];
            // Removed before its listeners run, since they may add another unknown clip, which
            // this loop then reports too.
            unknown.RemoveAt(unknown.Count - 1);
            Interrupt(entry);
        }

        for (int i = 0; i < tracks.Count; i++)
        {
            // The fade moves on before the clip does, so a clip that begins in the next call
            // starts its fade at 0.
            tracks[i].Advance(delta);
            Advance(tracks[i], delta);
        }
    }

    public void Apply()
    {
        foreach (ClipTrack track in tracks)
            track.Apply(pose);
    }

    private ClipEntry Create(int track, string name, bool loops)
    {
        ClipBinding? clip = skeleton.Clip(name);

        if (clip == null)
            Logger.Missing($"[Figure] \"{skeleton.Name}\" has no clip \"{name}\".");
        else if (clip.Missing != null)
            Logger.Missing($"[Figure] \"{skeleton.Name}\" lacks bones that clip \"{name}\" moves: {clip.Missing}.");

        return new ClipEntry(track, name, clip, loops);
    }

    private static ClipEntry CreateEmpty(int track, float mix) => new(track, "", null, false) { Mix = mix };

    /// <summary>An empty entry without a delay never changes, so the track keeps one: every hit needs it.</summary>
    private ClipEntry GetEmpty(int number, float mix)
    {
        ClipTrack track = Get(number);
        if (track.Empty?.Mix != mix)
            track.Empty = CreateEmpty(number, mix);

        return track.Empty;
    }

    private ClipEntry Play(ClipEntry entry)
    {
        if (IsUnknown(entry))
            unknown.Add(entry);
        else
            Replace(Get(entry.Track), entry);

        return entry;
    }

    private ClipEntry Queue(ClipEntry entry, float delay)
    {
        if (IsUnknown(entry))
        {
            unknown.Add(entry);
            return entry;
        }

        entry.Delay = delay;
        ClipTrack track = Get(entry.Track);

        // A clip that rests in its last pose is still current, so here the entry waits for the
        // next Advance.
        if (track.Current == null && track.Queue.Count == 0 && delay <= 0)
            Begin(track, entry);
        else
            track.Queue.Add(entry);

        return entry;
    }

    private static bool IsUnknown(ClipEntry entry) => entry.IsEmpty && entry.Name.Length > 0;

    private ClipTrack Get(int number)
    {
        // A track's number is its index, so gaps are filled: 3 on an empty list adds tracks 0 to
        // 3.
        while (tracks.Count <= number)
            tracks.Add(new ClipTrack());

        return tracks[number];
    }

    private void Replace(ClipTrack track, ClipEntry? entry)
    {
        ClipEntry? old = track.Current;
        // Copied before the queue is cleared, because listeners may fill it again while these
        // entries are interrupted.
        ClipEntry[] dropped = track.Queue.Exists(static entry => !entry.IsEmpty) ? [.. track.Queue.Where(static entry => !entry.IsEmpty)] : [];
        track.Queue.Clear();
        track.Replace(entry, pose);

        // A finished clip that does not loop has already reported its end. A loop is interrupted
        // even after completed cycles.
        if (old is { IsResting: false })
            Interrupt(old);

        foreach (ClipEntry waiting in dropped)
            Interrupt(waiting);

        RaiseStarted(track, entry);
    }

    /// <summary>
    /// Unlike Replace, this keeps the queue and interrupts nothing, so a loop that gives way after
    /// its cycle only counts as completed.
    /// </summary>
    private void Begin(ClipTrack track, ClipEntry entry)
    {
        track.Replace(entry, pose);
        RaiseStarted(track, entry);
    }

    private void RaiseStarted(ClipTrack track, ClipEntry? entry)
    {
        // A listener of the interruptions may have played something else on the track by now; then
        // this start is not reported.
        if (entry is { IsEmpty: false } && track.Current == entry)
            hearer.HearStart(entry);
    }

    private void Interrupt(ClipEntry entry)
    {
        // Set before the listeners run, so that they already see the entry as done.
        entry.Interrupt();
        entry.RaiseInterrupted();
        hearer.HearInterruption(entry);
    }

    private void Advance(ClipTrack track, float delta)
    {
        // Splits the time where clips change. With 0.1 seconds left, a clip queued without delay
        // and a delta of 0.25, the first pass uses 0.1, the second begins the next clip and the
        // third moves it by 0.15.
        while (delta > 0)
        {
            ClipEntry? entry = track.Current;
            bool isResting = entry is null or { IsResting: true };
            // A queued entry's delay only runs once the current clip rests or its loop has
            // finished a cycle. The loop plays on meanwhile.
            ClipEntry? next = (isResting || track.IsCycleOver) && track.Queue.Count > 0 ? track.Queue[0] : null;

            if (next is { Delay: <= 0 })
            {
                track.Queue.RemoveAt(0);
                Begin(track, next);
                continue;
            }

            if (isResting && next == null)
                return;

            float step = next == null ? delta : MathF.Min(delta, next.Delay);

            if (!isResting)
                step = Move(track, entry!, step);

            if (next != null)
                next.Delay -= step;

            delta -= step;
        }
    }

    /// <summary>Advances the clip, at most to its end. Returns the number of seconds used.</summary>
    private float Move(ClipTrack track, ClipEntry entry, float seconds)
    {
        // The time passes although the clip stands still, so the caller's loop ends. This also
        // keeps zero out of the division below.
        if (entry.Speed <= 0)
            return seconds;

        // In seconds of the track, not of the clip: duration 1, time 0.8 and speed 2 leave 0.1.
        float left = (entry.Duration - entry.Time) / entry.Speed;
        bool isEnd = seconds >= left;
        float time = isEnd ? entry.Duration : entry.Time + seconds * entry.Speed;

        while (entry.NextEvent(time) is { } name)
        {
            entry.RaiseEvent(name);
            hearer.HearEvent(entry, name);

            // The entry was replaced, so it must not move or complete any more. The whole step
            // counts as used.
            if (track.Current != entry)
                return seconds;
        }

        entry.MoveTo(time);

        if (!isEnd)
            return seconds;

        entry.Complete();
        // Set before the listeners run, as a clip they play resets it. A clip they queue behind a
        // loop waits for another full cycle if the queue was empty.
        track.IsCycleOver = track.Queue.Count > 0;
        entry.RaiseCompleted();
        hearer.HearCompletion(entry);
        // Returning only the time up to the end leaves the rest of the step to the next cycle or
        // the queue.
        return track.Current == entry ? left : seconds;
    }
}

/// <summary>Receives the events of all tracks.</summary>
internal interface IClipListener
{
    void HearStart(ClipEntry entry);
    /// <summary>
    /// This and the two calls below come after the entry's own listeners, so the track may already
    /// hold another clip.
    /// </summary>
    void HearCompletion(ClipEntry entry);
    void HearInterruption(ClipEntry entry);
    void HearEvent(ClipEntry entry, string name);
}
