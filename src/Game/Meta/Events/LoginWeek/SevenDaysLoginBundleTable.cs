/*
 * Groups the bundle rows into packs by EventId, reserves each product id while loading, and finds
 * the pack for a slot. Check then reports gaps in the numbering and slots that no pack serves.
 */
using Game.Data;

namespace Game.Meta;

/// <summary>The bundles of the login week, by pack.</summary>
public sealed class SevenDaysLoginBundleTable : DataTable<int, SevenDaysLoginBundleEventEntity, SevenDaysLoginBundleEntity>
{
    /// <summary>The most needed first.</summary>
    public static readonly IReadOnlyList<EEquipment> SlotsByNeed = [EEquipment.MainWeapon, .. BundleLimitedOfferTable.SlotsByNeed];

    public IEnumerable<SevenDaysLoginBundleEntity> Bundles => Rows.SelectMany(static pack => pack.RewardBundles);

    /// <summary>
    /// If two packs had the same slot, the first in row order would win.
    /// </summary>
    public SevenDaysLoginBundleEventEntity? PackOf(EEquipment slot) => Rows.FirstOrDefault(pack => pack.Tag == slot);

    protected override void Add(SevenDaysLoginBundleEntity row, TableReader reader)
    {
        if (reader.Tables.IapConfig.Reserve(row.ProductId) is { } problem)
            throw new TableException(problem);
        Group(row.EventId).RewardBundles.Add(row);
    }

    protected internal override void Check(TableCheck check)
    {
        // The service takes Size - 1 as the id of the last pack, which is right only while the ids
        // run from 0 without a gap.
        check.RequireRun(Rows, static pack => pack.EventId, first: 0);
        foreach (SevenDaysLoginBundleEventEntity pack in Rows)
            check.RequireRun(pack.RewardBundles, static bundle => bundle.Id, first: 0);
        foreach (EEquipment slot in SlotsByNeed.Where(slot => PackOf(slot) == null))
            check.Report(this, $"{slot} has no pack");
    }
}
