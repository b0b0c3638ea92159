namespace Engine;

/// <summary>One child after the other, as long as they succeed. Fails with the first that fails.</summary>
public sealed class SequenceNode(params TreeNode[] children) : RowNode(NodeState.Success, children);
