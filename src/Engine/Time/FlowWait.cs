using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The awaitable of a flow. It resumes at its time, or is cancelled when its owner ends. The result is true when a
/// condition was met and false on timeout.
/// </summary>
public readonly struct FlowWait : ICriticalNotifyCompletion
{
    private readonly FlowQueue queue;
    private readonly Life life;
    private readonly FlowMoment moment;

    internal FlowWait(FlowQueue queue, Life life, FlowMoment moment)
    {
        this.queue = queue;
        this.life = life;
        this.moment = moment;
    }

    public bool IsCompleted => life.IsOver;

    public FlowWait GetAwaiter() => this;

    public bool GetResult() => queue.TakeResult(life);

    public void OnCompleted(Action resume) => queue.Add(life, moment, resume);

    public void UnsafeOnCompleted(Action resume) => queue.Add(life, moment, resume);
}

/// <summary>When a waiting flow resumes: at a time on a clock, when a condition is met, or whichever comes first.</summary>
internal readonly record struct FlowMoment(TimeKind Time, double Due, Func<bool>? Condition = null, bool IsStep = false);
