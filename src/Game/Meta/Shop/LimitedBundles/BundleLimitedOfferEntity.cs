using Game.Data;

namespace Game.Meta;

/// <summary>A bundle for one equipment slot that can be bought once.</summary>
public sealed class BundleLimitedOfferEntity : IPaidOffer
{
    [Needs(ContentKind.Text, "LimitedOffer/Pack_{0}")]
    public int Id { get; init; }

    [Needs(ContentKind.Sprite, "offer-pictures/limited.{0}")]
    public EEquipment Tag { get; init; }

    /// <summary>The second is an equipment box.</summary>
    public List<LootParams> Rewards { get; init; } = [];

    public string ProductId { get; init; } = "";

    [Within(0, 99)]
    public int SaleOff { get; init; }

    public EquipmentBoxData? Box => Rewards.ElementAtOrDefault(1)?.Data as EquipmentBoxData;
}
