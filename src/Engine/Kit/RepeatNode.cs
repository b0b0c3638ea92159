namespace Engine;

/// <summary>Restarts its child each time it finishes, at most once a frame. Succeeds after the last repetition.</summary>
/// <param name="child">The node to repeat.</param>
/// <param name="times">The number of repetitions, or 0 for no limit.</param>
public sealed class RepeatNode(TreeNode child, int times = 0) : ParentNode(child)
{
    private int done;

    /// <summary>Whether a failure of the child ends the repetition with success.</summary>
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
