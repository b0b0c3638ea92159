/*
 * Holds the key bundles and has their ids checked as a run from 0, as the shop takes the id for
 * the card's size.
 */
using Game.Data;

namespace Game.Meta;

public sealed class LuckyWheelBundleTable : OfferTable<int, LuckyWheelBundleEntity>
{
    protected internal override void Check(TableCheck check) => check.RequireRun(Rows, static row => row.Id, first: 0);
}
