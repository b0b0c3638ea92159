namespace Engine;

/// <summary>Runs its children in order as long as they succeed. Fails with the first failure.</summary>
public sealed class SequenceNode(params TreeNode[] children) : RowNode(NodeState.Success, children);
