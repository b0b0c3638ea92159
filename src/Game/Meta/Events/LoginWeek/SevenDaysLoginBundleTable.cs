using Game.Data;

namespace Game.Meta;

/// <summary>The bundles of the login week, by pack.</summary>
public sealed class SevenDaysLoginBundleTable : DataTable<int, List<SevenDaysLoginBundleEntity>, SevenDaysLoginBundleEntity>
{
    /// <summary>The most needed first.</summary>
    public static readonly IReadOnlyList<EEquipment> SlotsByNeed = [EEquipment.MainWeapon, .. BundleLimitedOfferTable.SlotsByNeed];

    public IEnumerable<SevenDaysLoginBundleEntity> Bundles => Rows.SelectMany(static pack => pack);

    public List<SevenDaysLoginBundleEntity>? PackOf(EEquipment slot) => Rows.FirstOrDefault(pack => pack[0].Tag == slot);

    protected override void Add(SevenDaysLoginBundleEntity row, TableReader reader)
    {
        if (reader.Tables.IapConfig.Reserve(row.ProductId) is { } problem)
            throw new TableException(problem);
        Group(row.EventId).Add(row);
    }

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows.Select(static pack => pack[0]), static first => first.EventId, first: 0);
        foreach (List<SevenDaysLoginBundleEntity> pack in Rows)
            check.RequireRun(pack, static bundle => bundle.Id, first: 0);
        foreach (EEquipment slot in SlotsByNeed.Where(slot => PackOf(slot) == null))
            check.Report(this, $"{slot} has no pack");
    }
}
