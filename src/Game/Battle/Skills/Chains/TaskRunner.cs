namespace Game.Battle;

/// <summary>
/// Runs steps one after another. A skill has one; a mine or a screen can carry one of its own. It moves on at a fixed step
/// or, where its object lives on real time, once a frame.
/// </summary>
public sealed class TaskRunner : Component
{
    private readonly UndoList undos = new();
    private int current = -1;
    private int last;
    private bool isStopping;
    private bool hasReported;

    public TaskRunner(params IReadOnlyList<BaseTask> tasks)
    {
        Tasks = tasks;
        foreach (BaseTask task in tasks)
            task.Bind(this, parent: null);
    }

    /// <summary>Raised each time the chain stops, at its end or before.</summary>
    public event Action? OnComplete;

    public IReadOnlyList<BaseTask> Tasks { get; }

    /// <summary>Starts the chain whenever the runner is enabled.</summary>
    public bool AutoStart { get; init; }

    public bool IsRunning => current >= 0;

    public BaseTask? CurrentTask => IsRunning ? Tasks[current] : null;

    /// <summary>The last run stopped before its last step had completed.</summary>
    public bool WasCutShort { get; private set; }

    /// <summary>The skill that this is the chain of, if any.</summary>
    public BaseSkill? Skill { get; internal init; }

    /// <summary>The actor for which the steps act: the nearest actor above, else the caster of the skill or of the skill object.</summary>
    public ActorBase? Caster => Object.FindAbove<ActorBase>() ?? Skill?.Caster ?? Object.FindAbove<CharacterObjectBase>()?.Caster;

    internal string OwnerName => SkillCheck.NameOf(Caster?.Object ?? Object);

    /// <summary>Starts the chain unless it is running already.</summary>
    public void RunTask() => RunTask(0, Tasks.Count - 1);

    /// <summary>Cuts the chain short: the running steps end, their undos run and <see cref="OnComplete"/> is raised.</summary>
    public void StopTask() => Stop(isCutShort: true);

    /// <summary>Runs a stretch of the chain, both ends included.</summary>
    internal void RunTask(int firstIndex, int lastIndex)
    {
        if (IsRunning || isStopping || Tasks.Count == 0)
            return;

        (current, last, hasReported) = (firstIndex, lastIndex, false);
        Tasks[current].Begin();
    }

    internal void AtStop(Action undo)
    {
        undos.Add(undo);
        if (!IsRunning && !isStopping)
            undos.Run();
    }

    /// <summary>Logs an ordinary mishap, at most one in each run.</summary>
    internal void Report(string text)
    {
        if (!hasReported)
            Logger.Log(SkillCheck.Line(OwnerName, text));
        hasReported = true;
    }

    protected override void OnEnabled()
    {
        if (AutoStart)
            RunTask();
    }

    protected override void OnFixedUpdate(float step)
    {
        if (IsRunning && Time != TimeKind.Real)
            Notify();
    }

    protected override void OnUpdate(float delta)
    {
        if (IsRunning && Time == TimeKind.Real)
            Notify();
    }

    protected override void OnDisabled() => StopTask();

    private void Notify()
    {
        BaseTask task = Tasks[current];
        if (!task.IsCompleted)
        {
            task.Tick();
            return;
        }

        if (current == last)
        {
            Stop(isCutShort: false);
            return;
        }

        task.End();

        // An undo of the step may have stopped the chain.
        if (CurrentTask == task && !task.IsRunning)
            Tasks[++current].Begin();
    }

    /// <summary>The one way in which a run ends.</summary>
    private void Stop(bool isCutShort)
    {
        if (CurrentTask is not { } task)
            return;

        (current, WasCutShort, isStopping) = (-1, isCutShort, true);
        task.End();
        undos.Run();
        isStopping = false;
        Listeners.Call(OnComplete);
    }
}
