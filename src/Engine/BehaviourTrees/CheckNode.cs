namespace Engine;

/// <summary>A question with yes or no for an answer.</summary>
public sealed class CheckNode(Func<bool> isTrue) : TreeNode
{
    protected override NodeState OnUpdate(float delta) => isTrue() ? NodeState.Success : NodeState.Failure;
}
