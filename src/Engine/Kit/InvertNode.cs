namespace Engine;

/// <summary>Succeeds when its child fails, and vice versa.</summary>
public sealed class InvertNode(TreeNode child) : ParentNode(child)
{
    protected override NodeState OnUpdate(float delta) => Update(child, delta) switch
    {
        NodeState.Success => NodeState.Failure,
        NodeState.Failure => NodeState.Success,
        _ => NodeState.Running,
    };
}
