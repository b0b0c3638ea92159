namespace Game.Data;

/// <summary>The summed cost of several levels.</summary>
public sealed class ResourceUpgradeEquipment
{
    public ResourceData Currency { get; } = new(EResource.Gold, 0);

    /// <summary>Each material once, in the order of first appearance.</summary>
    public List<ResourceData> Materials { get; } = [];

    public void AddCoin(ResourceData loot) => Currency.Value += loot.Value;

    public void AddMaterial(ResourceData loot)
    {
        if (Materials.Find(material => material.Resource == loot.Resource) is { } known)
            known.Value += loot.Value;
        else
            Materials.Add(loot.Clone());
    }
}
