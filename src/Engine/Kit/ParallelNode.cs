/*
 * Updates the unfinished children in order within one call, and remembers in isDone which have
 * succeeded, so that they are not run again until the node restarts.
 */
namespace Engine;

/// <summary>Runs all children at once. Succeeds when all have succeeded. The first failure cancels the others.</summary>
public sealed class ParallelNode(params TreeNode[] children) : ParentNode(children)
{
    private readonly bool[] isDone = new bool[children.Length];

    protected override void OnStarted() => Array.Clear(isDone);

    protected override NodeState OnUpdate(float delta)
    {
        NodeState all = NodeState.Success;

        for (int i = 0; i < isDone.Length; i++)
        {
            if (isDone[i])
                continue;

            NodeState state = Update(Children[i], delta);
            // The child's update may have ended this node; its result then no longer counts, and
            // no further child may be updated.
            if (!IsRunning)
                return NodeState.Running;

            switch (state)
            {
                case NodeState.Failure:
                    return NodeState.Failure;
                case NodeState.Running:
                    all = NodeState.Running;
                    break;
                default:
                    isDone[i] = true;
                    break;
            }
        }

        return all;
    }

    protected override void OnEnded()
    {
        // After a failure, children that were still running are stopped here.
        foreach (TreeNode child in Children)
            Break(child);
    }
}
