using Game.Data;

namespace Game.Meta;

/// <summary>A timed sale of something that the player ran short of, or a pack of the starter chain.</summary>
public sealed class FlashSaleEntity : IPaidOffer
{
    public int Id { get; init; }

    [Needs(ContentKind.Text, "FlashSale/Title_{0}"), Needs(ContentKind.Text, "FlashSale/Description_{0}")]
    [Needs(ContentKind.Sprite, "FlashSale/Img_{0}"), Needs(ContentKind.Sprite, "FeatureButton/FS_{0}")]
    public EFlashSale Type { get; init; }

    public List<LootParams> Rewards { get; init; } = [];

    /// <summary>In seconds. The packs of the starter chain never close.</summary>
    public int Time { get; init; }

    /// <summary>Not enforced: a sale is shown at every shortage.</summary>
    [Within(1)]
    public int MaxShowInDay { get; init; }

    public string ProductId { get; init; } = "";

    [Within(0, 99)]
    public int SaleOff { get; init; }

    /// <summary>The advertised value, as a multiple of the price.</summary>
    [Within(1)]
    public int XValue { get; init; }

    public TimeSpan TimeEndAdd => TimeSpan.FromSeconds(Time);
}
