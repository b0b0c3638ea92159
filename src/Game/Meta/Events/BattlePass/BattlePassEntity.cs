using Game.Data;

namespace Game.Meta;

/// <summary>One level of the battle pass.</summary>
public sealed class BattlePassEntity
{
    public int Id { get; init; }

    public int Level { get; init; }

    /// <summary>Counted from the start of the season.</summary>
    [Within(1)]
    public int ExpRequire { get; init; }

    [Column("Free")]
    public LootParams FreeReward { get; init; } = new();

    [Column("Premium")]
    public LootParams PremiumReward { get; init; } = new();

    /// <summary>One row carries the product of the premium track and, in <see cref="Time"/>, the seconds of a season.</summary>
    public string ProductId { get; init; } = "";

    public int Time { get; init; }

    public LootParams RewardOf(EBattlePass track) => track == EBattlePass.Premium ? PremiumReward : FreeReward;
}
