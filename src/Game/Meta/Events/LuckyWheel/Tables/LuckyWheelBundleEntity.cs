using Game.Data;

namespace Game.Meta;

/// <summary>A bundle of wind keys, which can be bought any number of times.</summary>
public sealed class LuckyWheelBundleEntity : IPaidOffer
{
    public int Id { get; init; }

    public List<LootParams> Rewards { get; init; } = [];

    public string ProductId { get; init; } = "";
}
