namespace Game.Meta;

/// <summary>An edge of the tree: a node and the level that it must have reached.</summary>
public sealed record RequirementNode(int LevelRequire, SkillNode RequireNode)
{
    public bool IsUnlockForThisNode => RequireNode.IsAllocated && RequireNode.CurrentLevel >= LevelRequire;
}
