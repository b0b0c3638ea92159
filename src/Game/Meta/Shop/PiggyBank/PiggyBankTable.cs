using Game.Data;

namespace Game.Meta;

public sealed class PiggyBankTable : OfferTable<int, PiggyBankEntity>
{
    /// <summary>The next higher tier; null for the last.</summary>
    public PiggyBankEntity? After(int tier) => Rows.Where(row => row.Id > tier).MinBy(static row => row.Id);

    /// <summary>The next lower tier; null for the first.</summary>
    public PiggyBankEntity? Before(int tier) => Rows.Where(row => row.Id < tier).MaxBy(static row => row.Id);

    protected override string? FindFault(PiggyBankEntity offer) => offer is { Target: > 0, TimeValue: > 0 } ? null : "Target and TimeReset must be positive";

    protected internal override void Check(TableCheck check) => check.RequireRun(Rows.OrderBy(static row => row.Id), static row => row.Id, first: 0);
}
