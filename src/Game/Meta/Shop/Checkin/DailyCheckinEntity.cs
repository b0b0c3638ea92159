using Game.Data;

namespace Game.Meta;

/// <summary>The rewards of one day of the check-in, counted from 0.</summary>
public sealed class DailyCheckinEntity
{
    public int Id { get; init; }

    [Column("Reward")]
    public List<LootParams> Rewards { get; init; } = [];
}
