namespace Engine;

/// <summary>A clip that plays on a track. It always ends as completed or interrupted, so callers never wait forever.</summary>
public sealed class ClipEntry
{
    private int nextEvent;

    internal ClipEntry(int track, string name, ClipBinding? binding, bool loops)
    {
        Track = track;
        Name = name;
        Binding = binding;
        Loops = loops;
        Mix = binding?.Clip.Mix ?? 0;
    }

    /// <summary>Raised at the end of the clip, for a loop at the end of each cycle.</summary>
    public event Action<ClipEntry>? Completed;

    /// <summary>Raised when the clip was replaced or cleared before its end, or does not exist.</summary>
    public event Action<ClipEntry>? Interrupted;

    public event Action<ClipEntry, string>? EventRaised;

    public string Name { get; }

    public int Track { get; }

    public bool Loops { get; }

    public float Duration => Binding?.Clip.Duration ?? 0;

    /// <summary>The seconds since the start of the clip or its current cycle.</summary>
    public float Time
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, Duration);
            nextEvent = CountEventsBefore(field);
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>The duration of the cross-fade from the previous clip.</summary>
    public float Mix { get; set; }

    public int Completions { get; private set; }

    public bool IsInterrupted { get; private set; }

    /// <summary>True once it has completed at least once or was interrupted.</summary>
    public bool IsDone => Completions > 0 || IsInterrupted;

    internal ClipBinding? Binding { get; }

    /// <summary>An empty entry lets the lower tracks show through.</summary>
    internal bool IsEmpty => Binding == null;

    /// <summary>Whether it holds its last pose.</summary>
    internal bool IsResting => IsEmpty || !Loops && Completions > 0;

    /// <summary>The delay in seconds after the previous entry has ended.</summary>
    internal float Delay { get; set; }

    /// <summary>The current strength, which is lower while the clip fades in or out on its track.</summary>
    internal float Weight
    {
        get
        {
            Clip clip = Binding!.Clip;
            float weight = clip.SoftStart > 0 && Completions == 0 ? MathF.Min(Time / clip.SoftStart, 1) : 1;
            return clip.SoftEnd > 0 && !Loops ? MathF.Min((clip.Duration - Time) / clip.SoftEnd, weight) : weight;
        }
    }

    /// <summary>Returns the next event up to a time. Each event is returned once.</summary>
    internal string? NextEvent(float until)
    {
        IReadOnlyList<ClipEvent> events = Binding!.Clip.Events;
        return nextEvent < events.Count && events[nextEvent].Time <= until ? events[nextEvent++].Name : null;
    }

    /// <summary>Advances the clip. The events in between must have been raised before.</summary>
    internal void MoveTo(float time)
    {
        int heard = nextEvent;
        Time = time;
        nextEvent = heard;
    }

    internal void Complete()
    {
        Completions++;

        if (Loops)
            Time = 0;
    }

    internal void Interrupt() => IsInterrupted = true;

    internal void RaiseCompleted() => Listeners.Call(Completed, this);

    internal void RaiseInterrupted() => Listeners.Call(Interrupted, this);

    internal void RaiseEvent(string name) => Listeners.Call(EventRaised, this, name);

    private int CountEventsBefore(float time)
    {
        int count = 0;

        while (count < Binding?.Clip.Events.Count && Binding.Clip.Events[count].Time < time)
            count++;

        return count;
    }
}
