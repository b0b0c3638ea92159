namespace Engine;

/// <summary>
/// A node of a behaviour tree. It is loaded once, started when its parent runs it, and updated every frame until it
/// succeeds or fails.
/// </summary>
public abstract class TreeNode
{
    private BehaviourTree? tree;

    public bool IsRunning { get; private set; }

    /// <summary>The latest result, for debugging. Null before the first update.</summary>
    public NodeState? LastState { get; private set; }

    protected BehaviourTree Tree => tree ?? throw new InvalidOperationException($"{GetType().Name} is in no tree yet.");

    protected SceneObject Object => Tree.Object;

    /// <summary>Updates the node. <paramref name="delta"/> is the duration of the frame in seconds.</summary>
    protected abstract NodeState OnUpdate(float delta);

    /// <summary>Called once, when the tree joins the scene. Sibling components can be looked up here.</summary>
    protected virtual void OnLoaded()
    {
    }

    protected virtual void OnStarted()
    {
    }

    /// <summary>Called when the node has finished or was cancelled.</summary>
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

        // The update may have switched off the tree, which has cancelled this node and its parents.
        if (!IsRunning)
            return NodeState.Running;

        LastState = state;
        if (state != NodeState.Running)
            End();

        return state;
    }

    /// <summary>Cancels the running nodes, beginning with the leaves.</summary>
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
