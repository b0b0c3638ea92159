namespace Engine;

/// <summary>
/// A list of steps (tweens, particles, sounds, calls) that play in response to an event. Steps start together, up to a <see
/// cref="RestStep"/>, which delays the steps after it. It runs on real time if its object does, otherwise on game time.
/// </summary>
public sealed class Feedback : Component
{
    private int next;
    private float begin;
    private float now;
    private float end;

    public required IReadOnlyList<FeedbackStep> Steps { get; init; }

    /// <summary>Distinguishes several feedbacks of one object.</summary>
    public string Name { get; init; } = "";

    public bool IsPlaying { get; private set; }

    /// <summary>Raised when all steps have finished.</summary>
    public event Action? Ended;

    public override TimeKind Time => base.Time == TimeKind.Real ? TimeKind.Real : TimeKind.Game;

    /// <summary>Plays from the beginning, even if it is already playing.</summary>
    public void Play()
    {
        if (!IsEnabled)
        {
            Logger.LogWarning($"The feedback \"{Name}\" of {Object.Name} was played while it was switched off.");
            return;
        }

        Stop();
        next = 0;
        begin = now = end = 0;
        IsPlaying = true;
        BeginSteps();
    }

    /// <summary>Stops all steps in their current state, without raising <see cref="Ended"/>.</summary>
    public void Stop()
    {
        if (!IsPlaying)
            return;

        IsPlaying = false;
        for (int i = 0; i < next; i++)
            if (Steps[i].IsOn)
                Guard(Steps[i], static (step, feedback) => step.Stop(feedback));
    }

    /// <summary>Delays the steps that follow.</summary>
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

        // The tolerance prevents rounding errors from delaying the end by a frame.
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
                    // A rest changes the start and the end when it is played.
                    float seconds = step.Play(feedback);
                    feedback.end = MathF.Max(feedback.end, feedback.begin + seconds);
                });
        }
    }

    /// <summary>An exception in one step stops neither the other steps nor the end event.</summary>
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
