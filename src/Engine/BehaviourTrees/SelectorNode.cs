namespace Engine;

/// <summary>Runs its children in order until one succeeds. Fails if all fail.</summary>
public sealed class SelectorNode(params TreeNode[] children) : RowNode(NodeState.Failure, children);
