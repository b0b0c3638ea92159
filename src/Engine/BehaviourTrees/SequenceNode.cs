namespace Engine;

/// <summary>One child after the other, as long as they succeed. Fails with the first that fails.</summary>
public sealed class SequenceNode(params TreeNode[] children) : ParentNode(children)
{
    private int current;

    protected override void OnStarted() => current = 0;

    protected override NodeState OnUpdate(float delta)
    {
        for (; current < Children.Count; current++)
        {
            NodeState state = Update(Children[current], delta);
            if (state != NodeState.Success)
                return state;
        }

        return NodeState.Success;
    }
}
