namespace Engine;

/// <summary>One child after the other, until one succeeds. Fails if all fail.</summary>
public sealed class SelectorNode(params TreeNode[] children) : RowNode(NodeState.Failure, children);
