namespace Engine;

/// <summary>Does something at once and succeeds.</summary>
public sealed class DoNode(Action action) : TreeNode
{
    protected override NodeState OnUpdate(float delta)
    {
        action();
        return NodeState.Success;
    }
}
