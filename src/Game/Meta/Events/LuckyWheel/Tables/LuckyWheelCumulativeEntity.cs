using Game.Data;

namespace Game.Meta;

/// <summary>A reward for a number of turns in one season.</summary>
public sealed class LuckyWheelCumulativeEntity
{
    public int Id { get; init; }

    public LootParams Reward { get; init; } = new();

    [Within(1)]
    public int Target { get; init; }
}
