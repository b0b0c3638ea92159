namespace Engine;

/// <summary>One child after the other, until one succeeds. Fails if all fail.</summary>
public sealed class SelectorNode(params TreeNode[] children) : ParentNode(children)
{
    private int current;

    protected override void OnStarted() => current = 0;

    protected override NodeState OnUpdate(float delta)
    {
        for (; current < Children.Count; current++)
        {
            NodeState state = Update(Children[current], delta);
            if (state != NodeState.Failure)
                return state;
        }

        return NodeState.Failure;
    }
}
