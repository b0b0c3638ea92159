using Game.Data;

namespace Game.Meta;

/// <summary>One day of one login week; both count from 0.</summary>
public sealed class SevenDaysLoginEntity
{
    public int Id { get; init; }

    public LootParams Reward { get; init; } = new();

    public int EventId { get; init; }
}
