namespace Game.Data;

/// <summary>The world packs, by the number of their world.</summary>
public sealed class OfferDungeonTable : OfferTable<int, OfferDungeonEntity>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (OfferDungeonEntity pack in Rows)
        {
            check.Require(pack, pack.Rewards.Count <= IPaidOffer.Slots, $"there are only {IPaidOffer.Slots} slots for rewards");
            check.Require(pack, pack.XValue >= 1, "XValue must be at least 1");
            check.Require(pack, pack.Id == pack.DungeonId, "a pack has the number of its dungeon");
        }
    }
}

/// <summary>What the shop offers for one world.</summary>
public sealed class OfferDungeonEntity : IPaidOffer
{
    public int Id { get; init; }

    [RefersTo<DungeonTable>]
    public int DungeonId { get; init; }

    public string ProductId { get; init; } = "";

    [Within(0, 99)]
    public int SaleOff { get; init; }

    /// <summary>The advertised value, as a multiple of the price.</summary>
    [Within(1)]
    public int XValue { get; init; }

    [Needs(ContentKind.Sprite, "Offer/Frame_Dungeon_{0}")]
    public string FrameColor { get; init; } = "";

    public List<LootParams> Rewards { get; init; } = [];
}
