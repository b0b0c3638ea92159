using System.Numerics;

namespace Engine;

/// <summary>One change of one property, or a sequence of others. Tracks are used again; others hold a <see cref="Tween"/>.</summary>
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

    /// <summary>Whose end is the end of the track.</summary>
    public Ref<Behaviour>? Bearer { get; set; }

    public TimeKind Time { get; set; }

    public Vector4 End { get; set; }

    public Ease Ease { get; set; } = Ease.OutQuad;

    public Curve? Curve { get; set; }

    public Swing Swing { get; set; }

    public float Delay { get; set; }

    /// <summary>The seconds of one round.</summary>
    public double Duration { get; set; }

    /// <summary>How many rounds; 0 for ever.</summary>
    public int Rounds { get; set; } = 1;

    public LoopKind Loop { get; set; }

    public Action? Call { get; set; }

    public Action? Completed { get; set; }

    public Action? Stopped { get; set; }

    public bool IsSequence { get; set; }

    /// <summary>The tracks of a sequence, by the second in which they begin.</summary>
    public List<(double At, TweenTrack Track)> Steps { get; } = [];

    /// <summary>When the step that was added last begins.</summary>
    public double LatestStart { get; private set; }

    /// <summary>How long it has run, its delay included.</summary>
    public double Elapsed { get; set; }

    /// <summary>The frame in which it was started; it moves from the next one on.</summary>
    public int FirstFrame { get; set; }

    public bool IsSettled { get; set; }

    public bool IsOver { get; set; }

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

    /// <summary>Whether this newer one takes the property of an older one over.</summary>
    public bool Replaces(TweenTrack older)
    {
        if (Property == older.Property && Target == older.Target)
            return true;

        foreach ((_, TweenTrack track) in Steps)
            if (track.Replaces(older))
                return true;

        return false;
    }

    /// <summary>The start value is there at once, whatever the delay.</summary>
    public void StartFrom(Vector4 value)
    {
        start = value;
        hasStart = true;
        Property?.Set(Target!, value);
    }

    /// <summary>Shows how things stand after so many seconds; in a sequence, time may also go back.</summary>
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

    /// <summary>Takes back what a punch or shake that ends early has displaced.</summary>
    public void PutBack()
    {
        if (Target != null && hasStart && Swing.Kind is SwingKind.Punch or SwingKind.Shake)
            Property?.Set(Target, start);

        foreach ((_, TweenTrack track) in Steps)
            track.PutBack();
    }

    /// <summary>One that never ends by itself was meant to end with its target; others say so.</summary>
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

        // A punch or a shake ends where it began.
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

        // On the way back the first step writes last, as it was the first to write on the way there.
        for (int i = 0; i < Steps.Count; i++)
        {
            (double at, TweenTrack track) = Steps[goesBack ? Steps.Count - 1 - i : i];
            track.Show(time - at);
        }
    }

    private void EndRound(int next)
    {
        // What lies between the last picture of a round and its end happens, too.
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

    /// <summary>How many rounds have passed, and how much of the way from the start is done in the present one.</summary>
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
