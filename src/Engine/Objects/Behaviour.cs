namespace Engine;

/// <summary>
/// What lives in the scene: objects and their components. "Created" runs once when the tree joins the scene, then
/// "enabled" for what is active; "started" comes before the first step of any kind.
/// </summary>
public abstract partial class Behaviour : Owner
{
    private List<Action>? undoWhenDisabled;
    private List<Action>? undoWhenDestroyed;

    internal readonly StepIndexes StepIndexes = new();
    internal bool IsCreated;
    internal bool IsStarted;

    /// <summary>True from "enabled" to "disabled".</summary>
    public bool IsEnabled { get; internal set; }

    /// <summary>False from the moment in which it or something above it is destroyed. Ask it, not null, of what others may destroy.</summary>
    public abstract bool IsAlive { get; }

    /// <summary>The object that this belongs to; an object is its own.</summary>
    internal abstract SceneObject Holder { get; }

    protected override string LogName => $"{Holder.Name}, {GetType().Name}";

    /// <summary>Once, when the tree joins the scene, active or not.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Once, before the first step of any kind.</summary>
    protected virtual void OnStarted()
    {
    }

    /// <summary>50 times a second of unpaused time.</summary>
    protected virtual void OnFixedUpdate(float step)
    {
    }

    /// <summary>Once a frame, with the seconds that have passed on the owner's clock.</summary>
    protected virtual void OnUpdate(float delta)
    {
    }

    /// <summary>After flows and tweens: figures and particles move on.</summary>
    protected virtual void OnAnimate(float delta)
    {
    }

    /// <summary>After all else has moved: followers, lines, bars.</summary>
    protected virtual void OnLateUpdate(float delta)
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Once, at the end of the frame in which it was destroyed.</summary>
    protected virtual void OnDestroyed()
    {
    }

    /// <summary>
    /// Takes something back by itself: what is begun while enabled ends when disabled, what is begun before ends when
    /// destroyed. Listeners are added with it.
    /// </summary>
    public void Undo(Action action) => (IsEnabled ? undoWhenDisabled ??= [] : undoWhenDestroyed ??= []).Add(action);

    internal void Create()
    {
        if (IsCreated)
            return;

        IsCreated = true;
        Guard(static self => self.OnCreated());
    }

    internal void Enable()
    {
        if (IsEnabled)
            return;

        IsEnabled = true;
        RenewFlows();
        Host.Current.Behaviours.Join(this);
        Guard(static self => self.OnEnabled());
    }

    internal void Disable()
    {
        if (!IsEnabled)
            return;

        // First of all, so that a flow which switches off its own object while it ends does not come here again.
        IsEnabled = false;
        Host.Current.Behaviours.Leave(this);
        EndFlows();
        Guard(static self => self.OnDisabled());
        Undo(ref undoWhenDisabled);
    }

    internal void FinishDestroy()
    {
        EndFlows();
        if (IsCreated)
            Guard(static self => self.OnDestroyed());
        Undo(ref undoWhenDestroyed);
    }

    internal void Start()
    {
        if (IsStarted)
            return;

        IsStarted = true;
        Guard(static self => self.OnStarted());
    }

    internal void CallFixedUpdate(float delta) => OnFixedUpdate(delta);

    internal void CallUpdate(float delta) => OnUpdate(delta);

    internal void CallAnimate(float delta) => OnAnimate(delta);

    internal void CallLateUpdate(float delta) => OnLateUpdate(delta);

    internal void Fail(Exception error) => Logger.Error(LogName, error);

    private void Guard(Action<Behaviour> call)
    {
        try
        {
            call(this);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    private void Undo(ref List<Action>? actions)
    {
        if (actions == null)
            return;

        for (int i = actions.Count - 1; i >= 0; i--)
        {
            try
            {
                actions[i]();
            }
            catch (Exception error)
            {
                Fail(error);
            }
        }

        actions.Clear();
    }
}
