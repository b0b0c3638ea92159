namespace Game.Meta;

/// <summary>An edge of the tree: a node and the level that it must have reached.</summary>
public sealed record RequirementNode(int LevelRequire, SkillNode RequireNode)
{
    public bool IsMet => RequireNode.IsAllocated && RequireNode.CurrentLevel >= LevelRequire;
}
