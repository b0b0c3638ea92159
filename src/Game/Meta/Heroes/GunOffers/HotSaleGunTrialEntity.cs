using Game.Data;

namespace Game.Meta;

/// <summary>The terms on which a tried gun of one rarity is offered.</summary>
public sealed class HotSaleGunTrialEntity : IPaidOffer
{
    public int Id { get; init; }

    public ERarity Rarity { get; init; }

    /// <summary>The first two are given with the gun.</summary>
    [Column("Reward")]
    public List<LootParams> Rewards { get; init; } = [];

    [Within(0, 99)]
    public int SaleOff { get; init; }

    public string ProductId { get; init; } = "";

    [Column("Time")]
    [Within(1)]
    public int Seconds { get; init; }

    public TimeSpan Time => TimeSpan.FromSeconds(Seconds);

    /// <summary>The first extra, the gun at level 0, the second extra.</summary>
    public List<LootParams> RewardsWith(EquipmentEntity gun) =>
        [.. Rewards.Take(1), new LootParams(ELootType.Equipment, new EquipmentData(gun.IdNum, Rarity, level: 0)), .. Rewards.Skip(1).Take(1)];
}
