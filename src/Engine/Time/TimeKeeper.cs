namespace Engine;

/// <summary>The clocks for updates and waits.</summary>
public enum TimeKind
{
    /// <summary>Pauses while a <see cref="Pause"/> is held.</summary>
    Clock,

    /// <summary>Like <see cref="Clock"/>, multiplied by the global speed factor.</summary>
    Game,

    /// <summary>Always runs, for screens and the network.</summary>
    Real,
}

/// <summary>Advances all clocks of one host and divides time into fixed steps.</summary>
public sealed class TimeKeeper
{
    /// <summary>The length of a fixed step in seconds.</summary>
    public const float Step = 0.02f;

    private const double ExactStep = 0.02;
    private const double LongestFrame = 0.1;

    private readonly double[] now = new double[3];
    private readonly float[] delta = new float[3];
    private readonly List<PauseHandle> pauses = [];
    private double stepTime;
    private float frameScale = 1;
    private bool isSameOnAll;

    internal TimeKeeper(HostOptions options) => Utc = options.UtcStart ?? options.DeviceClock();

    /// <summary>The global speed factor. It is not clamped.</summary>
    public float Scale { get; set; } = 1;

    public bool IsStopped => pauses.Count > 0;

    /// <summary>Counts frames since the start.</summary>
    public int Frame { get; private set; }

    /// <summary>The duration passed for the current frame.</summary>
    public double FrameSeconds { get; private set; }

    /// <summary>Counts fixed steps since the start.</summary>
    public int Steps { get; private set; }

    public bool IsInStep { get; private set; }

    /// <summary>The interpolation factor between the last two fixed steps, 0 to 1.</summary>
    public float Blend { get; private set; } = 1;

    /// <summary>The trusted date. Set once from the network or the device, then advanced by the game loop.</summary>
    public DateTime Utc { get; set; }

    /// <summary>Inside a fixed step, the clocks of the battle return the time of that step.</summary>
    public double Now(TimeKind kind) => !IsInStep ? now[(int)kind] : kind switch
    {
        TimeKind.Clock => stepTime,
        TimeKind.Game => now[(int)TimeKind.Game] - (now[(int)TimeKind.Clock] - stepTime) * frameScale,
        _ => now[(int)kind],
    };

    /// <summary>The length of the current frame or, inside a fixed step, of the step.</summary>
    public float Delta(TimeKind kind) => !IsInStep ? delta[(int)kind] : kind == TimeKind.Game ? Step * Scale : Step;

    /// <summary>
    /// The length of the current frame on a behaviour's clock. Usually all clocks agree, and the behaviour need not look for its
    /// own among its parents.
    /// </summary>
    internal float DeltaOf(Behaviour behaviour) => isSameOnAll ? delta[0] : delta[(int)behaviour.Time];

    internal IDisposable Hold()
    {
        PauseHandle handle = new(pauses);
        pauses.Add(handle);
        return handle;
    }

    internal void ReleasePauses() => pauses.Clear();

    internal void BeginFrame(double seconds)
    {
        seconds = Math.Max(seconds, 0);
        FrameSeconds = seconds;
        frameScale = Scale;
        Utc += TimeSpan.FromSeconds(seconds);
        Frame++;

        double real = Math.Min(seconds, LongestFrame);
        double clock = IsStopped ? 0 : real;
        Advance(TimeKind.Real, real);
        Advance(TimeKind.Clock, clock);
        Advance(TimeKind.Game, clock * Scale);
        isSameOnAll = delta[0] == delta[1] && delta[1] == delta[2];
    }

    /// <summary>Starts the next fixed step, if one is due in this frame.</summary>
    internal bool BeginStep()
    {
        // The tolerance prevents rounding errors from losing a step.
        double owed = now[(int)TimeKind.Clock] - stepTime;
        if (owed < ExactStep - 1e-7 || IsStopped)
        {
            Blend = (float)Math.Clamp(owed / ExactStep, 0, 1);
            return false;
        }

        stepTime += ExactStep;
        Steps++;
        IsInStep = true;
        return true;
    }

    internal void EndStep() => IsInStep = false;

    private void Advance(TimeKind kind, double seconds)
    {
        now[(int)kind] += seconds;
        delta[(int)kind] = (float)seconds;
    }

    private sealed class PauseHandle(List<PauseHandle> open) : IDisposable
    {
        public void Dispose() => open.Remove(this);
    }
}
