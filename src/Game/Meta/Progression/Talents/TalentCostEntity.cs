using Game.Data;

namespace Game.Meta;

/// <summary>The price of one talent upgrade.</summary>
public sealed class TalentCostEntity
{
    /// <summary>The number of upgrades taken before this one.</summary>
    public int Id { get; init; }

    public EResource CostType { get; init; }

    [Within(1)]
    public long CostValue { get; init; }

    public ResourceData Cost => field ??= new ResourceData(CostType, CostValue);
}
