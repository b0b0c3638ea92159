/*
 * Drives the tracks behind the tween handles. The start methods take a track from the pool and
 * append it to the list, while Insert moves it from there into a sequence, which then shows it.
 * Tick settles new tracks, advances those it found at its start, and then returns ended ones to
 * the pool. Stopping and completing only mark a track as over and leave its removal to Tick.
 */
using System.Numerics;

namespace Engine;

/// <summary>Updates all tweens of one host once a frame, in the order in which they were started.</summary>
internal sealed class TweenPlayer(Host host)
{
    /// <summary>
    /// The target is the callback itself, so counts replace each other only if they share a
    /// delegate instance.
    /// </summary>
    private static readonly TweenProperty Counter = new TweenProperty<Action<float>>(_ => 0f, (show, value) => show(value));

    private readonly List<TweenTrack> tracks = [];
    private readonly Stack<TweenTrack> free = [];

    public Tween Start(object target, TweenProperty property, Vector4 end, float seconds)
    {
        TweenTrack track = Add(target as Behaviour, target as Owner);
        track.Target = target;
        track.Property = property;
        track.End = end;
        track.Duration = seconds;
        return new Tween(track);
    }

    public Tween Swing(object target, TweenProperty property, Swing swing, float seconds)
    {
        // Linear, because the offset is calculated from the eased progress.
        Tween tween = Start(target, property, default, seconds).With(Ease.Linear);
        tween.Track!.Swing = swing;
        return tween;
    }

    public Tween Count(Owner owner, float from, float to, float seconds, Action<float> show)
    {
        Tween tween = Start(show, Counter, new Vector4(to), seconds);
        // The target is a delegate, which Start binds to nobody, so the owner is bound here.
        Bind(tween.Track!, owner as Behaviour, owner);
        return tween.From(from);
    }

    public Tween StartSequence(Owner owner)
    {
        TweenTrack track = Add(owner as Behaviour, owner);
        track.IsSequence = true;
        return new Tween(track);
    }

    public Tween StartCall(Action action)
    {
        // Its duration stays 0, so the first Show both runs the call and finishes the track.
        TweenTrack track = Add(null, null);
        track.Call = action;
        return new Tween(track);
    }

    /// <summary>Moves a tween into a sequence, which updates it from now on.</summary>
    public void Insert(TweenTrack sequence, double second, Tween next)
    {
        // The removal fails for a track that is already a step, which keeps it from being in two
        // sequences.
        if (next.Track is not { } track || track == sequence || !tracks.Remove(track))
            throw new InvalidOperationException("A sequence takes only tweens that run by themselves and have not ended.");

        if (double.IsInfinity(track.Length))
            throw new InvalidOperationException("A tween that never ends cannot be part of a sequence.");

        sequence.Insert(second, track);
    }

    public void Tick(float _)
    {
        // Tweens started during the loop begin in the next frame.
        int count = tracks.Count;
        for (int i = 0; i < count; i++)
            if (!tracks[i].IsSettled)
                Settle(i);

        // Runs after all settling, so that a replaced tween does not write another value in this
        // frame.
        for (int i = 0; i < count; i++)
            Advance(tracks[i]);

        RemoveEnded();
    }

    /// <summary>Stops a tween. A lost target is not changed any more.</summary>
    public void Stop(TweenTrack track, bool isLost = false)
    {
        if (track.IsOver)
            return;

        // A finished step of a sequence, or a tween that is stopped by its own callback, has reported its end already.
        track.IsOver = true;
        if (track.IsFinished)
            return;

        if (!isLost)
            Guard(track, static track => track.PutBack());

        Guard(track, static track => track.Stopped?.Invoke());
    }

    public void Complete(TweenTrack track)
    {
        if (track.IsOver)
            return;

        // Without a last moment to show, an endless track reports Stopped instead of Completed.
        if (double.IsInfinity(track.Length))
        {
            Stop(track);
            return;
        }

        // Must precede IsOver, which makes Show return at once. If the last moment was already
        // shown, Show does nothing, so Completed does not run twice.
        Guard(track, static track => track.Show(track.Length));
        track.IsOver = true;
    }

    /// <summary>
    /// Uses an index because Stopped callbacks may start tweens, which would break a foreach.
    /// </summary>
    public void StopAll(object owner)
    {
        for (int i = 0; i < tracks.Count; i++)
            StopAll(tracks[i], owner);
    }

    public bool IsRunning(object target)
    {
        foreach (TweenTrack track in tracks)
            if (!track.IsOver && track.Changes(target))
                return true;

        return false;
    }

    private void StopAll(TweenTrack track, object owner)
    {
        if (track.Target == owner || track.Owner == owner)
            Stop(track);

        // Steps can have other owners than their sequence, so they are stopped one by one while
        // the sequence may run on.
        foreach ((_, TweenTrack step) in track.Steps)
            StopAll(step, owner);
    }

    private TweenTrack Add(Behaviour? bearer, Owner? owner)
    {
        TweenTrack track = free.TryPop(out TweenTrack? used) ? used : new TweenTrack();
        track.FirstFrame = host.Time.Frame;
        Bind(track, bearer, owner);
        tracks.Add(track);
        return track;
    }

    /// <summary>
    /// Without a bearer, a track never counts as lost.
    /// </summary>
    private static void Bind(TweenTrack track, Behaviour? bearer, Owner? owner)
    {
        track.Bearer = bearer?.Ref();
        track.Owner = owner;
        track.Time = owner?.Time ?? TimeKind.Clock;
    }

    /// <summary>
    /// Replaces older tweens of the same property. This is delayed until it is known whether the new tween belongs
    /// to a sequence.
    /// </summary>
    private void Settle(int index)
    {
        TweenTrack track = tracks[index];
        track.IsSettled = true;

        // A lower index means an earlier start.
        for (int i = 0; i < index; i++)
            StopReplaced(tracks[i], track);
    }

    private void StopReplaced(TweenTrack older, TweenTrack track)
    {
        // Sequences and calls have neither property nor target, so without the null check they
        // would count as equal and stop each other.
        if (older.Property != null && track.Replaces(older))
            Stop(older);

        foreach ((_, TweenTrack step) in older.Steps)
            StopReplaced(step, track);
    }

    private void Advance(TweenTrack track)
    {
        if (track.IsOver || track.FirstFrame == host.Time.Frame)
            return;

        // Checked before Show, so that nothing is written to a target that may already belong to
        // somebody else.
        if (track.IsLost)
        {
            track.ReportLostTarget();
            Stop(track, isLost: true);
            return;
        }

        track.Elapsed += host.Time.Delta(track.Time);
        Guard(track, static track => track.Show(track.Elapsed));

        // The tolerance prevents rounding errors from delaying the end by a frame.
        if (track.Elapsed >= track.Length - 1e-6)
            Complete(track);
    }

    /// <summary>
    /// Moves the remaining tracks forward in their order, on which Settle relies. With the second
    /// of three over, the third moves to index 1 and one entry is cut off.
    /// </summary>
    private void RemoveEnded()
    {
        int kept = 0;
        for (int i = 0; i < tracks.Count; i++)
        {
            if (tracks[i].IsOver)
                Free(tracks[i]);
            else
                tracks[kept++] = tracks[i];
        }

        tracks.RemoveRange(kept, tracks.Count - kept);
    }

    private void Free(TweenTrack track)
    {
        // Steps go first, because Reset clears the list that holds them.
        foreach ((_, TweenTrack step) in track.Steps)
            Free(step);

        track.Reset();
        free.Push(track);
    }

    /// <summary>
    /// An exception from a setter or callback ends only this track, and the others continue.
    /// </summary>
    private static void Guard(TweenTrack track, Action<TweenTrack> action)
    {
        try
        {
            action(track);
        }
        catch (Exception error)
        {
            track.IsOver = true;
            Logger.LogError($"tween of {track.Name}", error);
        }
    }
}
