namespace Engine;

/// <summary>Succeeds or fails depending on a condition.</summary>
public sealed class CheckNode(Func<bool> isTrue) : TreeNode
{
    protected override NodeState OnUpdate(float delta) => isTrue() ? NodeState.Success : NodeState.Failure;
}
