namespace Game.Battle;

/// <summary>
/// One step of a chain. Its work is the method <see cref="Act"/>: returning completes the step, and when the step is cut
/// short its waits end, so that <c>finally</c> and <c>using</c> undo what it did. The same instance serves every run.
/// </summary>
public abstract class BaseTask : Owner
{
    private readonly UndoList undos = new();
    private TaskRunner? runner;

    /// <summary>Steps that begin with this one and end with it, completed or not.</summary>
    public IReadOnlyList<BaseTask> Meanwhile { get; init; } = [];

    /// <summary>The step also completes once all that runs <see cref="Meanwhile"/> has completed.</summary>
    public bool CompleteWhenAllChildrenStop { get; init; }

    /// <summary>True from the begin of the step until the chain ends it, which is a fixed step after it has completed.</summary>
    public bool IsRunning { get; private set; }

    public bool IsCompleted { get; private set; }

    /// <summary>The step that holds this one, beside itself or in a loop.</summary>
    public BaseTask? Parent { get; private set; }

    /// <summary>The steps that this one holds.</summary>
    public virtual IEnumerable<BaseTask> Children => Meanwhile;

    public override TimeKind Time => Runner.Time;

    protected internal TaskRunner Runner => runner ?? throw new InvalidOperationException($"{GetType().Name} is in no chain.");

    protected override string LogName => $"{Runner.OwnerName}, {GetType().Name}";

    private bool AreChildrenCompleted
    {
        get
        {
            for (int i = 0; i < Meanwhile.Count; i++)
            {
                if (!Meanwhile[i].IsCompleted || !Meanwhile[i].AreChildrenCompleted)
                    return false;
            }

            return true;
        }
    }

    /// <summary>Lets the chain continue at its next fixed step. <see cref="Act"/> keeps running until then.</summary>
    public void CompleteNow() => IsCompleted = IsRunning || IsCompleted;

    /// <summary>Names the animations and templates that the step needs. Its configuration values are found without this.</summary>
    public virtual void Check(SkillCheck check)
    {
    }

    internal void Bind(TaskRunner chain, BaseTask? parent)
    {
        (runner, Parent) = (chain, parent);
        foreach (BaseTask child in Children)
            child.Bind(chain, this);
    }

    internal void Begin()
    {
        (IsRunning, IsCompleted) = (true, false);
        RenewFlows();
        Run(Perform());
        for (int i = 0; i < Meanwhile.Count; i++)
            Meanwhile[i].Begin();
    }

    /// <summary>Once in each fixed step while the step is current.</summary>
    internal void Tick()
    {
        for (int i = 0; i < Meanwhile.Count; i++)
            Meanwhile[i].Tick();

        if (CompleteWhenAllChildrenStop && AreChildrenCompleted)
            CompleteNow();
    }

    internal void End()
    {
        if (!IsRunning)
            return;

        (IsRunning, IsCompleted) = (false, true);
        EndFlows();
        undos.Run();
        for (int i = 0; i < Meanwhile.Count; i++)
            Meanwhile[i].End();
    }

    /// <summary>Runs work that a callback starts for this step: a failure in it ends the chain like one in <see cref="Act"/>.</summary>
    internal void Guard<T>(Action<T> work, T argument)
    {
        try
        {
            work(argument);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    /// <summary>The work of the step. It starts with the frame update after the step has begun.</summary>
    protected abstract Task Act();

    /// <summary>For a step that does not complete by itself: waits until the chain ends it.</summary>
    protected FlowWait UntilEnded() => Wait(float.PositiveInfinity);

    /// <summary>Waits for work that this step does not own. If the step ends first, the work continues without it.</summary>
    protected async Task Join(Task work)
    {
        if (!work.IsCompleted)
            await Until(() => work.IsCompleted);
    }

    /// <summary>Puts off an undo until the chain ends this step.</summary>
    protected internal void AtStepEnd(Action undo)
    {
        undos.Add(undo);
        if (!IsRunning)
            undos.Run();
    }

    /// <summary>Returns a pooled object when the chain ends this step, unless it has gone back by then: for warning lines and beams.</summary>
    protected Ref<T> ReturnAtStepEnd<T>(T copy) where T : Component
    {
        Ref<T> kept = copy.Ref();
        AtStepEnd(() => kept.Value?.Object.SetActive(false));
        return kept;
    }

    /// <summary>Puts off an undo until the chain stops, for whatever reason.</summary>
    protected void AtCastEnd(Action undo) => Runner.AtStop(undo);

    /// <summary>An undo for what is meant to outlast the chain: it runs only if the chain stops before its end.</summary>
    protected void IfCutShort(Action undo) => Runner.AtStop(() =>
    {
        if (Runner.WasCutShort)
            undo();
    });

    /// <summary>For bad content: <c>throw GiveUp("...")</c> writes one log line with the owner's name and stops the chain.</summary>
    protected internal OperationCanceledException GiveUp(string problem)
    {
        Logger.Missing(SkillCheck.Line(Runner.OwnerName, $"{GetType().Name} {problem}"));
        Runner.StopTask();
        return new OperationCanceledException();
    }

    private async Task Perform()
    {
        try
        {
            await NextFrame();
            await Act();
            CompleteNow();
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    private void Fail(Exception error)
    {
        if (error is not OperationCanceledException)
            Logger.LogError(LogName, error);

        // A cancellation normally comes from the end of the step. Any other would leave the chain waiting for ever.
        if (IsRunning)
            Runner.StopTask();
    }
}
