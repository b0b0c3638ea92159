using Game.Data;

namespace Game.Meta;

/// <summary>The levels of the battle pass, by level.</summary>
public sealed class BattlePassTable : DataTable<int, BattlePassEntity, BattlePassEntity>
{
    public string PremiumProductId { get; private set; } = "";

    /// <summary>The length of a season in seconds.</summary>
    public int PremiumTime { get; private set; }

    public bool HasSeason => PremiumProductId != "" && PremiumTime > 0;

    public IEnumerable<LootParams> GetAllLoot(EBattlePass track) => Rows.Select(row => row.RewardOf(track));

    /// <summary>0 below the first threshold.</summary>
    public int LevelAt(long exp)
    {
        int level = 0;
        while (level < Size && Rows[level].ExpRequire <= exp)
            level++;
        return level;
    }

    /// <summary>The experience at which a level begins, clamped to the levels that exist.</summary>
    public long ExpOf(int level) => Math.Min(level, Size) is var known and > 0 ? Rows[known - 1].ExpRequire : 0;

    public override void Clear()
    {
        base.Clear();
        (PremiumProductId, PremiumTime) = ("", 0);
    }

    protected override void Add(BattlePassEntity row, TableReader reader)
    {
        if (row.ProductId != "")
        {
            if (reader.Tables.IapConfig.Reserve(row.ProductId) is { } problem)
                throw new TableException(problem);
            (PremiumProductId, PremiumTime) = (row.ProductId, row.Time);
        }

        Add(row.Level, row);
    }

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static row => row.Level, first: 1);
        foreach ((BattlePassEntity before, BattlePassEntity row) in Rows.Zip(Rows.Skip(1)))
            check.Require(row, row.ExpRequire > before.ExpRequire, "ExpRequire must rise");
        if (!HasSeason)
            check.Report(this, "one row needs a ProductId and a Time above 0");
    }
}
