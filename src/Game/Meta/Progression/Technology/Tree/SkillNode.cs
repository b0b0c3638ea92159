namespace Game.Meta;

/// <summary>A node with levels in a <see cref="HierarchicalSkillTree"/>.</summary>
public sealed class SkillNode(int id, int level, int maxLevel, bool isAllocated)
{
    private readonly List<RequirementNode> requiredNodes = [];
    private readonly List<SkillNode> dependentNodes = [];

    /// <summary>Stands for an unknown id. It is at its highest level and meets no requirement.</summary>
    public static SkillNode NullValue => new(-1, -1, -1, isAllocated: true);

    public int Id => id;

    public int CurrentLevel { get; private set; } = level;

    public int MaxNodeLevel => maxLevel;

    /// <summary>The node's distance from the root, and so its column on the screen.</summary>
    public int Layer { get; set; }

    /// <summary>Whether the node is unlocked.</summary>
    public bool IsAllocated { get; private set; } = isAllocated;

    public IReadOnlyList<RequirementNode> RequiredNodes => requiredNodes;

    public IReadOnlyList<SkillNode> DependentNodes => dependentNodes;

    public bool IsMaxLevel => CurrentLevel >= maxLevel;

    public bool IsUnlockable => !IsAllocated && requiredNodes.TrueForAll(static requirement => requirement.IsUnlockForThisNode);

    /// <summary>Adds a requirement together with its reverse edge.</summary>
    public void RequiredNode(SkillNode node, int levelRequire)
    {
        requiredNodes.Add(new RequirementNode(levelRequire, node));
        node.DependOnNode(this);
    }

    /// <summary>Adds a node that requires this one.</summary>
    public void DependOnNode(SkillNode node)
    {
        if (!dependentNodes.Contains(node))
            dependentNodes.Add(node);
    }

    public void Unlock() => IsAllocated = true;

    public bool Upgrade()
    {
        if (IsMaxLevel)
            return false;

        CurrentLevel++;
        return true;
    }

    public override string ToString() => $"Skill node {id}: level {CurrentLevel}/{maxLevel}, {(IsAllocated ? "unlocked" : "locked")}";
}
