namespace Engine;

/// <summary>One child after the other, as long as they give the answer to go on with; any other is its own.</summary>
public abstract class RowNode(NodeState goesOnWith, params TreeNode[] children) : ParentNode(children)
{
    private int current;

    protected override void OnStarted() => current = 0;

    protected override NodeState OnUpdate(float delta)
    {
        for (; current < Children.Count; current++)
        {
            NodeState state = Update(Children[current], delta);
            if (state != goesOnWith)
                return state;
        }

        return goesOnWith;
    }
}
