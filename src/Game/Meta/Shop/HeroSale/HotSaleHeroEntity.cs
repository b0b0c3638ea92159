using Game.Data;

namespace Game.Meta;

/// <summary>The terms on which a tried hero is offered.</summary>
public sealed class HotSaleHeroEntity : IPaidOffer
{
    public int Id { get; init; }

    public EHero Hero { get; init; }

    /// <summary>The extras that come with the hero.</summary>
    [Column("Reward")]
    public List<LootParams> Rewards { get; init; } = [];

    public string ProductId { get; init; } = "";

    [Within(0, 99)]
    public int SaleOff { get; init; }

    [Column("Time")]
    [Within(1)]
    public int Seconds { get; init; }

    public TimeSpan Time => TimeSpan.FromSeconds(Seconds);

    public List<LootParams> RewardsWithHero => [new LootParams(ELootType.Hero, new HeroData(Hero)), .. Rewards];
}
