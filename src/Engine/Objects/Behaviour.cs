namespace Engine;

/// <summary>
/// The base of scene objects and components. "Created" runs once when the tree joins the scene, then "enabled" if it is active;
/// "started" runs before its first update of any kind.
/// </summary>
public abstract partial class Behaviour : Owner
{
    private List<Action>? undoWhenDisabled;
    private List<Action>? undoWhenDestroyed;

    internal readonly StepIndexes StepIndexes = new();
    internal bool IsCreated;
    internal bool IsStarted;

    /// <summary>True between <see cref="OnEnabled"/> and <see cref="OnDisabled"/>.</summary>
    public bool IsEnabled { get; internal set; }

    /// <summary>How often it was enabled, to tell whether it was disabled in between.</summary>
    internal int Uses { get; private set; }

    /// <summary>
    /// False from the moment this or an ancestor is destroyed. Use it instead of a null check for objects that others may destroy.
    /// </summary>
    public abstract bool IsAlive { get; }

    /// <summary>The scene object of a component; for a scene object, the object itself.</summary>
    internal abstract SceneObject Holder { get; }

    protected override string LogName => $"{Holder.Name}, {GetType().Name}";

    /// <summary>Called once, when the tree joins the scene, active or not.</summary>
    protected virtual void OnCreated()
    {
    }

    protected virtual void OnEnabled()
    {
    }

    /// <summary>Called once, before the first update of any kind.</summary>
    protected virtual void OnStarted()
    {
    }

    /// <summary>Called 50 times per second of unpaused time.</summary>
    protected virtual void OnFixedUpdate(float step)
    {
    }

    /// <summary>Called every frame with the seconds that have passed on the owner's clock.</summary>
    protected virtual void OnUpdate(float delta)
    {
    }

    /// <summary>Called after flows and tweens. Figures and particles are updated here.</summary>
    protected virtual void OnAnimate(float delta)
    {
    }

    /// <summary>Called after everything else has moved, for followers, lines and bars.</summary>
    protected virtual void OnLateUpdate(float delta)
    {
    }

    protected virtual void OnDisabled()
    {
    }

    /// <summary>Called at the end of the frame in which it was destroyed.</summary>
    protected virtual void OnDestroyed()
    {
    }

    /// <summary>
    /// Registers a clean-up action. It runs on disable if registered while enabled, otherwise on destroy. Listeners are removed
    /// this way.
    /// </summary>
    public void Undo(Action action) => (IsEnabled ? undoWhenDisabled ??= [] : undoWhenDestroyed ??= []).Add(action);

    /// <summary>Called when an enabled behaviour gets another ancestor, so that it can look for what it needs above it again.</summary>
    internal virtual void OnAncestorChanged()
    {
    }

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
        Uses++;
        RenewFlows();
        Host.Current.Behaviours.Join(this);
        Guard(static self => self.OnEnabled());
    }

    internal void Disable()
    {
        if (!IsEnabled)
            return;

        // Set first, so that a cancelled flow that disables its own object does not re-enter this method.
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

    internal void Fail(Exception error) => Logger.LogError(LogName, error);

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
