namespace Engine;

/// <summary>Runs an action and succeeds.</summary>
public sealed class DoNode(Action action) : TreeNode
{
    protected override NodeState OnUpdate(float delta)
    {
        action();
        return NodeState.Success;
    }
}
