namespace Engine;

/// <summary>
/// What is seen, heard and done when something happens: a list of steps that begin together, up to a
/// <see cref="RestStep"/>, which makes those behind it wait. On an object that lives on real time it runs on real
/// time, otherwise with the game's slow motion.
/// </summary>
public sealed class Feedback : Component
{
    private int next;
    private float begin;
    private float now;
    private float end;

    public required IReadOnlyList<FeedbackStep> Steps { get; init; }

    /// <summary>For those who tell several feedbacks of one object apart.</summary>
    public string Name { get; init; } = "";

    public bool IsPlaying { get; private set; }

    /// <summary>All steps have run their time.</summary>
    public event Action? Ended;

    public override TimeKind Time => base.Time == TimeKind.Real ? TimeKind.Real : TimeKind.Game;

    /// <summary>Plays from the beginning, also if it is playing already.</summary>
    public void Play()
    {
        if (!IsEnabled)
        {
            Logger.Warn($"The feedback \"{Name}\" of {Object.Name} was played while it was switched off.");
            return;
        }

        Stop();
        next = 0;
        begin = now = end = 0;
        IsPlaying = true;
        BeginSteps();
    }

    /// <summary>Ends all steps where they are. The end is not told.</summary>
    public void Stop()
    {
        if (!IsPlaying)
            return;

        IsPlaying = false;
        for (int i = 0; i < next; i++)
            if (Steps[i].IsOn)
                Guard(Steps[i], static (step, feedback) => step.Stop(feedback));
    }

    /// <summary>What follows begins so much later.</summary>
    internal void Rest(float seconds)
    {
        begin += seconds;
        end = MathF.Max(end, begin);
    }

    protected override void OnUpdate(float delta)
    {
        if (!IsPlaying)
            return;

        now += delta;
        BeginSteps();

        // The small allowance keeps sums of frames from ending a frame late.
        if (!IsPlaying || next < Steps.Count || now < end - 1e-5f)
            return;

        IsPlaying = false;
        Listeners.Call(Ended);
    }

    protected override void OnDisabled() => Stop();

    private void BeginSteps()
    {
        while (IsPlaying && next < Steps.Count && begin <= now + 1e-5f)
        {
            FeedbackStep step = Steps[next++];
            if (step.IsOn)
                Guard(step, static (step, feedback) =>
                {
                    // A rest moves the beginning and the end on while it is played.
                    float seconds = step.Play(feedback);
                    feedback.end = MathF.Max(feedback.end, feedback.begin + seconds);
                });
        }
    }

    /// <summary>A step that fails does not keep the others from playing, nor the end from being told.</summary>
    private void Guard(FeedbackStep step, Action<FeedbackStep, Feedback> call)
    {
        try
        {
            call(step, this);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }
}
