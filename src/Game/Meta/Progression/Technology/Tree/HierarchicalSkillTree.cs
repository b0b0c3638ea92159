namespace Game.Meta;

/// <summary>Nodes that unlock each other by reaching levels.</summary>
public sealed class HierarchicalSkillTree
{
    private readonly OrderedDictionary<int, SkillNode> nodeLookup = [];

    /// <summary>The locked nodes whose requirements are met.</summary>
    public IEnumerable<SkillNode> AvailableNodes => nodeLookup.Values.Where(static node => node.IsUnlockable);

    public IEnumerable<SkillNode> UnlockedNodes => nodeLookup.Values.Where(static node => node.IsAllocated);

    /// <exception cref="ArgumentException">The id is taken.</exception>
    public void AddNode(SkillNode node) => nodeLookup.Add(node.Id, node);

    /// <summary>Nodes that require it keep their requirement.</summary>
    public void RemoveNode(SkillNode node) => nodeLookup.Remove(node.Id);

    /// <summary>The node, or <see cref="SkillNode.NullValue"/> for an unknown id.</summary>
    public SkillNode GetNode(int id) => nodeLookup.GetValueOrDefault(id) ?? SkillNode.NullValue;

    /// <summary>Unlocks every node whose requirements are met, and then those that only waited for these.</summary>
    public void UnlockAvailable()
    {
        while (AvailableNodes.FirstOrDefault() is { } node)
            node.Unlock();
    }

    /// <summary>Raises an unlocked node by one level and unlocks what that opens.</summary>
    public bool UpgradeNode(SkillNode node)
    {
        if (!node.IsAllocated || !node.Upgrade())
            return false;

        UnlockAvailable();
        return true;
    }

    public override string ToString() => string.Join('\n', nodeLookup.Values);
}
