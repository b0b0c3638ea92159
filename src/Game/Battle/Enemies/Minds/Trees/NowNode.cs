namespace Game.Battle;

/// <summary>Asks a condition that would wait, and fails instead of waiting.</summary>
public sealed class NowNode(TreeNode condition) : ParentNode(condition)
{
    protected override NodeState OnUpdate(float delta) => Update(condition, delta) == NodeState.Success ? NodeState.Success : NodeState.Failure;

    protected override void OnEnded() => Break(condition);
}
