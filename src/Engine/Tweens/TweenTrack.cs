using System.Numerics;

namespace Engine;

/// <summary>The state of a tween, or of a sequence of them. Tracks are pooled; other code holds a <see cref="Tween"/>.</summary>
internal sealed class TweenTrack
{
    private double seen = -1;
    private int round;
    private bool hasStart;
    private Vector4 start;

    /// <summary>Incremented with every reuse, which invalidates earlier handles.</summary>
    public int Life { get; private set; }

    public object? Target { get; set; }

    public TweenProperty? Property { get; set; }

    public object? Owner { get; set; }

    /// <summary>The object whose end also ends the track.</summary>
    public Ref<Behaviour>? Bearer { get; set; }

    public TimeKind Time { get; set; }

    public Vector4 End { get; set; }

    public Ease Ease { get; set; } = Ease.OutQuad;

    public Curve? Curve { get; set; }

    public Swing Swing { get; set; }

    public float Delay { get; set; }

    /// <summary>The duration of one round in seconds.</summary>
    public double Duration { get; set; }

    /// <summary>The number of rounds, or 0 for no end.</summary>
    public int Rounds { get; set; } = 1;

    public LoopKind Loop { get; set; }

    public Action? Call { get; set; }

    public Action? Completed { get; set; }

    public Action? Stopped { get; set; }

    public bool IsSequence { get; set; }

    /// <summary>The tracks of a sequence with their start times.</summary>
    public List<(double At, TweenTrack Track)> Steps { get; } = [];

    /// <summary>The start time of the step that was added last.</summary>
    public double LatestStart { get; private set; }

    /// <summary>The running time, including the delay.</summary>
    public double Elapsed { get; set; }

    /// <summary>The frame in which it was started. Updates begin in the next one.</summary>
    public int FirstFrame { get; set; }

    public bool IsSettled { get; set; }

    public bool IsOver { get; set; }

    /// <summary>Whether it has shown its last moment. In a sequence that repeats or goes back, this can change again.</summary>
    public bool IsFinished => seen >= 0 && seen == Length - Delay;

    /// <summary>Whether its target has ended, or was returned to its pool and belongs to somebody else now.</summary>
    public bool IsLost => Bearer is { Value: null };

    public double Length => Rounds == 0 ? double.PositiveInfinity : Delay + Duration * Rounds;

    public string Name => Subject?.Holder.Name ?? (Owner ?? Target)?.GetType().Name ?? "nobody";

    private Behaviour? Subject => Target as Behaviour ?? Owner as Behaviour;

    public void Insert(double second, TweenTrack track)
    {
        int place = Steps.Count;
        while (place > 0 && Steps[place - 1].At > second)
            place--;

        Steps.Insert(place, (second, track));
        LatestStart = second;
        Duration = Math.Max(Duration, second + track.Length);
    }

    public bool Changes(object target)
    {
        if (Target == target)
            return true;

        foreach ((_, TweenTrack track) in Steps)
            if (track.Changes(target))
                return true;

        return false;
    }

    /// <summary>Whether this tween replaces an older one.</summary>
    public bool Replaces(TweenTrack older)
    {
        if (Property == older.Property && Target == older.Target)
            return true;

        foreach ((_, TweenTrack track) in Steps)
            if (track.Replaces(older))
                return true;

        return false;
    }

    /// <summary>Applies the start value at once, regardless of the delay.</summary>
    public void StartFrom(Vector4 value)
    {
        start = value;
        hasStart = true;
        Property?.Set(Target!, value);
    }

    /// <summary>Applies the state at a time. In a sequence, time may also go backwards.</summary>
    public void Show(double seconds)
    {
        if (IsOver || (seconds < Delay && seen <= 0))
            return;

        double length = Length - Delay;
        double now = Math.Clamp(seconds - Delay, 0, length);
        double before = seen;
        if (now == before)
            return;

        seen = now;
        if (before < 0)
            Call?.Invoke();

        if (IsSequence)
            ShowSteps(now);
        else if (Property != null)
            ShowValue(Property, now);

        if (now == length)
            Completed?.Invoke();
    }

    /// <summary>Removes the offset of a punch or shake that ends early.</summary>
    public void PutBack()
    {
        if (Target != null && hasStart && !IsFinished && !IsLost && Swing.Kind is SwingKind.Punch or SwingKind.Shake)
            Property?.Set(Target, start);

        foreach ((_, TweenTrack track) in Steps)
            track.PutBack();
    }

    /// <summary>Only reported for finite tweens. Endless ones usually end with their target.</summary>
    public void ReportLostTarget()
    {
        if (Rounds > 0 && Subject is { IsAlive: false })
            Logger.Log($"A tween ended early, because {Name} was destroyed.");
    }

    public void Reset()
    {
        Life++;
        seen = -1;
        round = 0;
        hasStart = IsSequence = IsSettled = IsOver = false;
        Target = Owner = null;
        Property = null;
        Bearer = null;
        Ease = Ease.OutQuad;
        Curve = null;
        Swing = default;
        Delay = 0;
        Duration = Elapsed = LatestStart = 0;
        Rounds = 1;
        Loop = LoopKind.Restart;
        Call = Completed = Stopped = null;
        Steps.Clear();
    }

    private void ShowValue(TweenProperty property, double now)
    {
        if (!hasStart)
        {
            start = property.Get(Target!);
            hasStart = true;
        }

        (int passed, float part) = PartOf(now);
        float done = Curve?.At(part * Curve.Length) ?? Ease.At(part);

        // A punch or shake ends at its start value.
        Vector4 way = Swing.Kind is SwingKind.Punch or SwingKind.Shake ? Vector4.Zero : End - start;
        Vector4 value = start + way * done + Swing.At(done);

        if (Loop == LoopKind.Incremental)
            value += way * passed;

        property.Set(Target!, value);
    }

    private void ShowSteps(double now)
    {
        (int passed, float part) = PartOf(now);

        if (passed > round)
            EndRound(passed);

        double time = part * Duration;
        bool goesBack = Loop == LoopKind.Yoyo && passed % 2 != 0;

        // Steps are applied in reverse order on the way back, so that the first one has the last word.
        for (int i = 0; i < Steps.Count; i++)
        {
            (double at, TweenTrack track) = Steps[goesBack ? Steps.Count - 1 - i : i];
            if (track.IsLost)
                Host.Current.Tweens.Stop(track, isLost: true);

            track.Show(time - at);
        }
    }

    private void EndRound(int next)
    {
        // Also applies the rest of the round since the last frame.
        bool wentBack = Loop == LoopKind.Yoyo && round % 2 != 0;
        foreach ((double at, TweenTrack track) in Steps)
            track.Show(wentBack ? -at : Duration - at);

        round = next;
        if (Loop != LoopKind.Yoyo)
            Rewind();
    }

    private void Rewind()
    {
        foreach ((_, TweenTrack track) in Steps)
        {
            track.seen = -1;
            track.round = 0;
            track.Rewind();
        }
    }

    /// <summary>The number of completed rounds, and the progress of the current one.</summary>
    private (int Passed, float Part) PartOf(double now)
    {
        double rounds = Duration == 0 ? Rounds : now / Duration;
        int passed = (int)rounds;
        if (Rounds > 0 && passed >= Rounds)
            passed = Rounds - 1;

        float part = (float)(rounds - passed);
        return (passed, Loop == LoopKind.Yoyo && passed % 2 != 0 ? 1 - part : part);
    }
}
