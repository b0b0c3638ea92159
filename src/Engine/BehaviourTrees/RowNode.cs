namespace Engine;

/// <summary>Runs its children in order while they return the given state; any other result becomes its own.</summary>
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
