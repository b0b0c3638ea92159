namespace Engine;

/// <summary>One playback of a clip on one track. It always ends as completed or interrupted, so a caller never waits for ever.</summary>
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

    /// <summary>Reached its end, a loop once in every cycle.</summary>
    public event Action<ClipEntry>? Completed;

    /// <summary>Was replaced or cleared before its end, or does not exist.</summary>
    public event Action<ClipEntry>? Interrupted;

    public event Action<ClipEntry, string>? EventRaised;

    public string Name { get; }

    public int Track { get; }

    public bool Loops { get; }

    public float Duration => Binding?.Clip.Duration ?? 0;

    /// <summary>Seconds since the clip, or this cycle of it, began.</summary>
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

    /// <summary>How long the movement before it fades into this one.</summary>
    public float Mix { get; set; }

    public int Completions { get; private set; }

    public bool IsInterrupted { get; private set; }

    /// <summary>True once it has completed at least once or was interrupted.</summary>
    public bool IsDone => Completions > 0 || IsInterrupted;

    internal ClipBinding? Binding { get; }

    /// <summary>An entry that only gives its track back to the tracks below.</summary>
    internal bool IsEmpty => Binding == null;

    /// <summary>Holds its last pose.</summary>
    internal bool IsResting => IsEmpty || !Loops && Completions > 0;

    /// <summary>Seconds that it still waits in the queue once the one before has ended.</summary>
    internal float Delay { get; set; }

    /// <summary>How much of it shows: less while it softly takes over its track or gives it back.</summary>
    internal float Weight
    {
        get
        {
            Clip clip = Binding!.Clip;
            float weight = clip.SoftStart > 0 && Completions == 0 ? MathF.Min(Time / clip.SoftStart, 1) : 1;
            return clip.SoftEnd > 0 && !Loops ? MathF.Min((clip.Duration - Time) / clip.SoftEnd, weight) : weight;
        }
    }

    /// <summary>The next event up to a time, each once.</summary>
    internal string? NextEvent(float until)
    {
        IReadOnlyList<ClipEvent> events = Binding!.Clip.Events;
        return nextEvent < events.Count && events[nextEvent].Time <= until ? events[nextEvent++].Name : null;
    }

    /// <summary>Plays on, after the events on the way were raised.</summary>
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
