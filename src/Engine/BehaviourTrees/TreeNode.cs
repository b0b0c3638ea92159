namespace Engine;

/// <summary>
/// A node of a behaviour tree. It is loaded once, started when its turn comes, and updated every frame until it succeeds or fails.
/// </summary>
public abstract class TreeNode
{
    private BehaviourTree? tree;

    public bool IsRunning { get; private set; }

    /// <summary>The latest answer, for debugging views; null before the first.</summary>
    public NodeState? LastState { get; private set; }

    protected BehaviourTree Tree => tree ?? throw new InvalidOperationException($"{GetType().Name} is in no tree yet.");

    protected SceneObject Object => Tree.Object;

    /// <summary>Asked with the seconds of the frame.</summary>
    protected abstract NodeState OnUpdate(float delta);

    /// <summary>Once, when the tree joins the scene: the place to look up siblings.</summary>
    protected virtual void OnLoaded()
    {
    }

    protected virtual void OnStarted()
    {
    }

    /// <summary>It has answered, or was broken off because the tree was switched off or another node decided so.</summary>
    protected virtual void OnEnded()
    {
    }

    /// <inheritdoc cref="SceneObject.Get"/>
    protected T Get<T>() where T : class => Object.Get<T>();

    internal virtual void Load(BehaviourTree owner)
    {
        tree = owner;
        OnLoaded();
    }

    internal NodeState Update(float delta)
    {
        if (!IsRunning)
        {
            IsRunning = true;
            OnStarted();
        }

        NodeState state = OnUpdate(delta);
        LastState = state;
        if (state != NodeState.Running)
            End();

        return state;
    }

    /// <summary>Cancels the running nodes, from the leaves up.</summary>
    internal virtual void Break()
    {
        if (IsRunning)
            End();
    }

    private void End()
    {
        IsRunning = false;
        OnEnded();
    }
}
