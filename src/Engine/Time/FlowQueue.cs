namespace Engine;

/// <summary>All waiting flows of one host. Flows that wait for the same moment resume in the order in which they began to wait.</summary>
internal sealed class FlowQueue(TimeKeeper time)
{
    private readonly List<Entry> frames = [];
    private readonly List<Entry> steps = [];

    /// <summary>The lifetimes in which the running flows began.</summary>
    private readonly Dictionary<Task, Life> begun = [];
    private int running;
    private Entry resumed;
    private bool isMet;
    private bool isCancelled;

    /// <summary>The seconds between the moment for which the resumed flow waited and now.</summary>
    public double Late { get; private set; }

    public int Count => frames.Count + steps.Count;

    public void Add(Life life, FlowMoment moment, Action resume)
    {
        if (HasEndedItself(life, resume) || BeganBefore(life, resume))
        {
            isCancelled = true;
            resume();
            return;
        }

        life.Waits++;
        (moment.IsStep ? steps : frames).Add(new Entry(life, moment, resume));
    }

    /// <summary>Remembers the lifetime in which a flow began, until <see cref="Forget"/>.</summary>
    public void Remember(Task flow, Life life) => begun[flow] = life;

    public void Forget(Task flow) => begun.Remove(flow);

    /// <summary>Called by a flow when it resumes. Returns whether its condition was met.</summary>
    public bool TakeResult(Life life)
    {
        bool isOver = life.IsOver || isCancelled;
        isCancelled = false;
        return isOver ? throw new OperationCanceledException() : isMet;
    }

    public void RunFrame() => Run(frames);

    public void RunSteps() => Run(steps);

    /// <summary>Cancels all flows of a lifetime. Their <c>finally</c> blocks run inside this call.</summary>
    public void End(Life life)
    {
        life.IsOver = true;
        if (life.Waits == 0)
            return;

        running++;
        End(life, steps);
        End(life, frames);
        running--;
    }

    private void Run(List<Entry> entries)
    {
        running++;
        // Flows that begin to wait during this loop resume in a later run.
        for (int i = 0, count = entries.Count; i < count; i++)
        {
            Entry entry = entries[i];
            if (entry.Resume == null)
                continue;

            if (entry.Life.IsPaused)
            {
                entries[i] = entry with { Moment = entry.Moment with { Due = entry.Moment.Due + time.Delta(entry.Moment.Time) } };
                continue;
            }

            bool isMet = Holds(entry.Moment.Condition);
            if (isMet || entry.Moment.Due <= time.Now(entry.Moment.Time) + 1e-6)
                Resume(entries, i, isMet);
        }

        running--;
        if (running == 0)
            entries.RemoveAll(static entry => entry.Resume == null);
    }

    private void End(Life life, List<Entry> entries)
    {
        for (int i = 0; i < entries.Count; i++)
        {
            if (entries[i].Life == life)
                Resume(entries, i, isMet: false);
        }
    }

    private void Resume(List<Entry> entries, int index, bool isMet)
    {
        Entry entry = entries[index];
        if (entry.Resume == null)
            return;

        entries[index] = default;
        entry.Life.Waits--;
        this.isMet = isMet || entry.Moment.Condition == null;
        Late = time.Now(entry.Moment.Time) - entry.Moment.Due;

        Entry outer = resumed;
        resumed = entry;
        entry.Resume();
        resumed = outer;
    }

    /// <summary>
    /// Whether a flow that has just stopped its own owner wants to wait in the owner's next lifetime. A flow always passes the
    /// same delegate, which tells it from those that it has started meanwhile.
    /// </summary>
    private bool HasEndedItself(Life life, Action resume) =>
        resume == resumed.Resume && resumed.Life.IsOver && life != resumed.Life && life.Owner == resumed.Life.Owner;

    /// <summary>
    /// Whether a flow began in an earlier lifetime. It was not cancelled with that one if it was awaiting another flow, which
    /// stopped the owner and then returned. The compiler lets a flow resume through a method of its own task.
    /// </summary>
    private bool BeganBefore(Life life, Action resume) =>
        resume.Target is Task flow && begun.TryGetValue(flow, out Life? first) && first != life && first.Owner == life.Owner;

    private static bool Holds(Func<bool>? condition)
    {
        try
        {
            return condition != null && condition();
        }
        catch (Exception error)
        {
            // A condition that throws would throw in every frame, so its flow is resumed once and the error is logged.
            Logger.LogError("condition of a waiting flow", error);
            return true;
        }
    }

    private readonly record struct Entry(Life Life, FlowMoment Moment, Action? Resume);
}
