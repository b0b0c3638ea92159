namespace Game.Data;

public sealed class BlackSmithUpgradeTable
    : DataTable<EEquipment, Dictionary<int, BlackSmithUpgradeEntity>, BlackSmithUpgradeEntity>
{
    /// <summary>The price of that level, or null beyond the last one. The slot must have rows.</summary>
    public BlackSmithUpgradeEntity? GetResourceUpgradeEntity(EEquipment type, int level) =>
        Require(type).TryGetValue(level, out BlackSmithUpgradeEntity? step) ? step : null;

    /// <summary>All that the levels up to this one have cost. The slot must have rows.</summary>
    public ResourceUpgradeEquipment GetResourceToLevel(EEquipment type, int level)
    {
        ResourceUpgradeEquipment sum = new();
        foreach (BlackSmithUpgradeEntity step in Require(type).Values.Where(step => step.Level >= 0 && step.Level <= level))
        {
            sum.AddCoin(step.GoldCost);
            sum.AddMaterial(step.MaterialCost);
        }

        return sum;
    }

    protected override void Add(BlackSmithUpgradeEntity row, TableReader reader)
    {
        if (!Group(row.EquipmentType).TryAdd(row.Level, row))
            throw new TableException($"{row.EquipmentType} has a row of level {row.Level} already; the first one counts");
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (EEquipment slot in Enum.GetValues<EEquipment>().Where(slot => !Has(slot)))
            check.Report(this, $"{slot} has no rows");
        foreach (Dictionary<int, BlackSmithUpgradeEntity> steps in Rows)
            check.RequireRun(steps.Values, step => step.Level, first: 1);
    }
}
