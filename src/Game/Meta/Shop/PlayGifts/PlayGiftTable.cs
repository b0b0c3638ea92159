using Game.Data;

namespace Game.Meta;

public sealed class PlayGiftTable : DataTable<int, PlayGiftEntity>
{
    /// <summary>The product of the pack of three; null when it cannot be sold. The gifts do not depend on it.</summary>
    public string? PackProduct { get; private set; }

    /// <summary>Every gift twice, merged, the highest loot type first.</summary>
    public List<LootParams> PackRewards =>
        [.. LootHelper.MergeWithEquipment(Rows.SelectMany(static gift => new[] { gift.Reward, gift.Reward })).OrderByDescending(static loot => loot.Type)];

    protected internal override void Link(TableReader reader)
    {
        PackProduct = null;
        if (Size == 0)
            return;

        if (reader.Tables.IapConfig.Reserve(Rows[0].ProductId) is { } problem)
            reader.Report(problem);
        else
            PackProduct = Rows[0].ProductId;
    }

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static gift => gift.Id, first: 1);
        foreach (PlayGiftEntity gift in Rows)
            check.Require(gift, gift.Reward.Data != null, "Reward is empty");
    }
}
