/*
 * Passes loading and cancelling on to all children, while derived nodes choose which child to
 * update.
 */
namespace Engine;

/// <summary>The base of nodes with children.</summary>
public abstract class ParentNode(params TreeNode[] children) : TreeNode
{
    public IReadOnlyList<TreeNode> Children => children;

    protected static NodeState Update(TreeNode child, float delta) => child.Update(delta);

    protected static void Break(TreeNode child) => child.Break();

    internal override void Load(BehaviourTree owner)
    {
        base.Load(owner);
        foreach (TreeNode child in children)
            child.Load(owner);
    }

    /// <summary>
    /// Children are cancelled in order before the node itself, without checking here whether they
    /// are running.
    /// </summary>
    internal override void Break()
    {
        foreach (TreeNode child in children)
            child.Break();

        base.Break();
    }
}
