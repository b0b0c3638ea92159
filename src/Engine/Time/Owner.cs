namespace Engine;

/// <summary>
/// The owner of flows, such as a component, a screen, a skill step or a service. A flow is an <c>async</c> method
/// that waits through its owner. It runs on the owner's clock and is cancelled when the owner ends, which runs its
/// <c>finally</c> blocks.
/// </summary>
public abstract partial class Owner
{
    private Life? life;

    /// <summary>The clock of this owner's waits and updates.</summary>
    public virtual TimeKind Time => TimeKind.Clock;

    /// <summary>The name of this owner in the log.</summary>
    protected virtual string LogName => GetType().Name;

    private Life Life => life ??= new Life(this);

    private static FlowQueue Queue => Host.Current.Flows;

    public FlowWait Wait(float seconds) => WaitFor(null, seconds);

    /// <summary>Resumes with the next run of frame flows; from inside a fixed step, that is still the same frame.</summary>
    public FlowWait NextFrame() => Wait(0);

    /// <summary>Resumes in the next fixed step, after the components have been updated.</summary>
    public FlowWait NextStep() => new(Queue, Life, new FlowMoment(TimeKind.Real, 0, IsStep: true));

    /// <summary>Waits for a condition that is polled once a frame; the result is false on timeout.</summary>
    public FlowWait Until(Func<bool> condition, float atMost = float.PositiveInfinity) => WaitFor(condition, atMost);

    /// <summary>Starts a flow that is not awaited. Its exceptions are logged.</summary>
    public void Run(Task flow)
    {
        if (!flow.IsCompletedSuccessfully)
            Watch(flow);
    }

    /// <summary>Runs an action after some seconds, unless the owner ends before.</summary>
    public void Delay(float seconds, Action action) => Run(CallAfter(seconds, action));

    /// <summary>Runs an action repeatedly until the owner ends.</summary>
    public void Every(float seconds, Action action) => Run(CallEvery(seconds, action));

    /// <summary>Cancels all flows of this owner.</summary>
    protected internal void EndFlows()
    {
        if (life == null)
            life = Life.Over;
        else if (!life.IsOver)
            Host.Current.Flows.End(life);
    }

    /// <summary>Allows new flows after <see cref="EndFlows"/>.</summary>
    protected internal void RenewFlows()
    {
        if (life is { IsOver: true })
            life = null;
    }

    private protected void PauseFlows(bool isPaused) => Life.IsPaused = isPaused;

    private FlowWait WaitFor(Func<bool>? condition, double atMost)
    {
        TimeKind time = Time;
        return new FlowWait(Queue, Life, new FlowMoment(time, Host.Current.Time.Now(time) + atMost, condition));
    }

    private async void Watch(Task flow)
    {
        FlowQueue queue = Queue;
        queue.Remember(flow, Life);
        try
        {
            await flow;
        }
        catch (OperationCanceledException)
        {
            // The owner has ended.
        }
        catch (Exception error)
        {
            Logger.LogError(LogName, error);
        }
        finally
        {
            queue.Forget(flow);
        }
    }

    private async Task CallAfter(float seconds, Action action)
    {
        await Wait(seconds);
        action();
    }

    private async Task CallEvery(float seconds, Action action)
    {
        // The exact decimal number, so that a multiple of a frame stays one.
        double period = (double)(decimal)seconds;
        for (double late = 0; ;)
        {
            await WaitFor(null, period - late);

            // A frame rarely ends exactly in time, which must not slow down the pace.
            late = Math.Min(Queue.Late, period);
            action();
        }
    }
}

/// <summary>A stand-alone owner for flows that are paused and cancelled together.</summary>
public sealed class FlowGroup(TimeKind time = TimeKind.Clock) : Owner
{
    public override TimeKind Time => time;

    public bool IsPaused
    {
        get;
        set => PauseFlows(field = value);
    }

    /// <summary>Cancels all flows of the group. It can be used again afterwards.</summary>
    public void Stop()
    {
        EndFlows();
        RenewFlows();
        IsPaused = false;
    }
}
