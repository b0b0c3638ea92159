namespace Engine;

/// <summary>Restarts its child whenever the child finishes, at most once a frame. Succeeds after the last repetition.</summary>
/// <param name="child">What is repeated.</param>
/// <param name="times">How often; 0 for ever.</param>
public sealed class RepeatNode(TreeNode child, int times = 0) : ParentNode(child)
{
    private int done;

    /// <summary>Ends with success as soon as the child fails.</summary>
    public bool EndsWithFailure { get; init; }

    protected override void OnStarted() => done = 0;

    protected override NodeState OnUpdate(float delta)
    {
        NodeState state = Update(child, delta);

        if (state == NodeState.Running)
            return NodeState.Running;

        done++;
        return done == times || (EndsWithFailure && state == NodeState.Failure) ? NodeState.Success : NodeState.Running;
    }
}
